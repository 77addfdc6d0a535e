// The 2D drawing in a real browser, by the page draw2d.page.tsx.
import { expect, onTestFinished, test } from 'vitest'
import { watchCard } from '../bench/card'
import { PATIENCE } from './chromium'
import { screens } from './game'
import { loseCard, sourcePage } from './source'

const opened = sourcePage('draw2d.html', 320, 568)

/** All pictures and letters have come. */
async function settled(): Promise<void> {
  const { page } = opened
  await page.waitForLoadState('networkidle')
  await page.waitForFunction("document.fonts.status === 'loaded'")
  await page.evaluate('new Promise(done => requestAnimationFrame(() => requestAnimationFrame(done)))')
}

/** The colours from a node's point on to the right. */
const colors = (path: string, x = 0, y = 0, count = 1): Promise<number[][]> =>
  opened.page.evaluate(`page.colors(${JSON.stringify([path, x, y, count]).slice(1, -1)})`)

const close = (a: number[], b: number[]) => a.every((value, i) => Math.abs(value - b[i]!) <= 12)

/** What doesn't show as it must on every screen. */
async function faults(): Promise<unknown[]> {
  const color = async (path: string, x: number, y: number) => (await colors(path, x, y))[0]!
  const paper = await color('Effects', 105, 120)
  const gold = await color('Buttons/Challenge', 70, -10)
  const grey = await color('Effects/Grey', 0, 0)
  const letters = await colors('Words/Title', -60, 0, 60)
  const points: [what: string, seen: number[], expected: number[]][] = [
    ['a jade button', await color('Buttons/Jade', 70, -10), [37, 174, 148]],
    ['a grey picture', grey, grey.map(() => grey[1]!)],
    ['half a picture', await color('Effects/Pale', 0, -10), gold.map((value, i) => (value + paper[i]!) / 2)],
    ['a half faded layer', await color('../Veil', 0, -7), gold.map((value, i) => (value + paper[i]!) / 2)],
    ['what a turn leaves out', await color('Effects/Turn', 20, 30), paper],
    ['the corner of a round mask', await color('Effects/Hole', 40, 40), paper],
  ]
  const model = await colors('Model', -50, -10, 40)
  const has: [what: string, is: boolean][] = [
    ['the green coat of the figure', model.some(([r, g, b]) => g! > r! + 40 && g! > b!)],
    ['white letters', letters.some(seen => close(seen, [255, 255, 255]))],
    ['their outline', letters.some(seen => close(seen, [142, 29, 39]))],
  ]
  return [...points.filter(([, seen, expected]) => !close(seen, expected)), ...has.filter(([, is]) => !is)]
}

/** Pictures come when the browser has drawn them, which takes a busy machine its time. */
async function look(): Promise<void> {
  await expect.poll(faults, { timeout: PATIENCE }).toEqual([])
  expect(opened.problems).toEqual([])
}

test.each(Object.entries(screens))('pictures, letters and masks show on a %s screen', async (_, screen) => {
  await opened.page.setViewportSize(screen)
  await settled()
  await look()
})

test('a window that changes its size all the time shows its picture all the while', async () => {
  const seen = await opened.page.evaluate(`new Promise(done => {
    const { canvas } = page.stage
    const pen = document.createElement('canvas').getContext('2d', { willReadFrequently: true })
    const seen = []
    // the browser shows what is there after this
    const look = new ResizeObserver(() => {
      pen.drawImage(canvas, 0, 0, 1, 1)
      seen.push(pen.getImageData(0, 0, 1, 1).data.some((value, i) => i < 3 && value))
    })
    look.observe(canvas)
    const turn = () => {
      canvas.style.width = seen.length < 10 ? 300 + seen.length + 'px' : '100%'
      if (seen.length < 10) return requestAnimationFrame(turn)
      look.disconnect()
      done(seen)
    }
    turn()
  })`)
  expect(seen).toEqual(Array(10).fill(true))
})

test('a text goes at once, also while the letters of the next one are on the way', async () => {
  const { page } = opened
  const write = (text: string) => page.evaluate(`page.find('Words/Title').first('Label').text = '${text}'`)
  const isWritten = async () => (await colors('Words/Title', -60, 0, 60)).some(seen => close(seen, [255, 255, 255]))
  const before = await page.evaluate<string>("page.text('Words/Title')")
  let arrive = () => {}
  const arrival = new Promise<void>(resolve => {
    arrive = resolve
  })
  await page.route('**/*.woff2', route => arrival.then(() => route.continue()))
  await write('鹦鹉螺蝴蝶')
  expect(await isWritten()).toBe(false)
  arrive()
  await expect.poll(isWritten, { timeout: PATIENCE }).toBe(true)
  await page.unroute('**/*.woff2')
  await write(before)
})

test('fingers and letters arrive', async () => {
  const { page } = opened
  const tap = async (path: string) => {
    const { x, y } = await page.evaluate<{ x: number; y: number }>(`page.spot('${path}')`)
    await page.mouse.click(x, y)
  }
  await tap('Buttons/Challenge')
  await tap('Buttons/Off')
  await page.waitForFunction("page.taps.join() === 'Challenge,Off'")

  // the other button of a mouse goes down meanwhile, and up last
  const { x, y } = await page.evaluate<{ x: number; y: number }>("page.spot('Buttons/Challenge')")
  await page.mouse.move(x, y)
  await page.mouse.down()
  await page.mouse.down({ button: 'right' })
  await page.mouse.up()
  await page.mouse.up({ button: 'right' })
  await page.waitForFunction("page.taps.join() === 'Challenge,Off,Challenge'")

  const name = await page.evaluate<{ x: number; y: number }>("page.spot('Popup/Name')")
  const focused = page.evaluate(
    `new Promise(done => addEventListener('click', () => done(document.activeElement.tagName)))`,
  )
  await page.touchscreen.tap(name.x, name.y) // the browser sends a mouse's events after it
  expect(await focused).toBe('INPUT')
  await page.waitForFunction("document.activeElement.placeholder === '输入昵称'")
  await page.keyboard.type('关羽123456')
  await page.keyboard.press('Enter')
  expect(await page.evaluate("page.text('Popup/Name/Text')")).toBe('关羽1234')
  await page.evaluate("page.find('Popup/Name').get('EditBox').max = 0") // no limit
  await tap('Popup/Name')
  await page.waitForFunction('document.activeElement.maxLength === -1')
  await page.keyboard.press('End')
  await page.keyboard.type('56789')
  await page.keyboard.press('Enter')
  expect(await page.evaluate("page.text('Popup/Name/Text')")).toBe('关羽123456789')
})

test('a hidden model leaves the rest alone while another one needs a larger sheet', async () => {
  const { page } = opened
  const change = async (what: string) => {
    await page.evaluate(`{ const { find } = page; ${what} }`)
    await settled()
  }
  await change("find('List/Content').x = -1100") // its figure shows
  await change("find('List').active = false; find('List/Content').all('Label')[0].text = 'Lv.12345'")
  await change("find('Model/GuanYu').scale = 900")
  await page.setViewportSize(screens.wide)
  await settled()
  await change("find('List').active = true; find('Model/GuanYu').scale = 90")
  await look()
})

test('a large picture leaves the graphics card while nothing shows it, and comes back', async () => {
  const { page } = opened
  const held = () => page.evaluate<number>('graphics.now / 1e6')
  const shows = () => colors('Landscape', -25, 0, 50)
  const figures = (are: boolean) =>
    page.evaluate<void>(`for (const name of ['Model', 'List']) page.find(name).active = ${are}`)
  const empty = await shows()
  await figures(false) // their sheet gets another size some time after the last test, and would be counted
  onTestFinished(() => figures(true))
  await page.evaluate(watchCard)
  await page.evaluate("page.find('Landscape').get('Sprite').frame = 'Textures/FightBg/1'")
  await expect.poll(shows, { timeout: PATIENCE }).not.toEqual(empty)
  const shown = await shows()
  expect(await held()).toBeGreaterThan(5)
  await page.evaluate("page.find('Landscape').active = false")
  await expect.poll(held, { timeout: PATIENCE }).toBeLessThan(1)
  await page.evaluate("page.find('Landscape').active = true")
  await expect.poll(shows, { timeout: PATIENCE }).toEqual(shown)
})

test('the picture outlives a lost graphics card', async () => {
  await loseCard(opened.page)
  await look()
})

test('figures and particles outlive it that were put away or hidden', async () => {
  const { page } = opened
  await page.evaluate("window.figure = page.find('Model/GuanYu'); figure.remove(); page.find('List').active = false")
  await loseCard(page)
  await page.evaluate("figure.parent = page.find('Model'); page.find('List').active = true")
  await settled()
  await look()
})
