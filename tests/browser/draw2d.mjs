// Looks at the 2D drawing with a real browser:   node tests/browser/draw2d.mjs [folder for pictures]
import assert from 'node:assert/strict'
import { execFileSync } from 'node:child_process'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import { chromium } from 'playwright-core'
import { createServer } from 'vite'

const pictures = process.argv[2]
const screens = {
  small: { width: 320, height: 568, ratio: 2 },
  tall: { width: 390, height: 844, ratio: 1.5 },
  tablet: { width: 820, height: 1180, ratio: 1 },
  wide: { width: 1400, height: 800, ratio: 1 },
}

const server = await createServer({
  root: join(import.meta.dirname, '../..'),
  logLevel: 'silent',
  cacheDir: join(tmpdir(), 'test-page-cache'),
  server: { host: '127.0.0.1', port: 0, hmr: false, watch: null },
  optimizeDeps: { noDiscovery: true, include: ['pixi.js', 'three'] },
})
await server.listen()
const browser = await chromium.launch({
  executablePath: process.env.CHROMIUM ?? execFileSync('which', ['chromium']).toString().trim(),
  args: ['--use-angle=swiftshader', '--enable-unsafe-swiftshader', '--force-color-profile=srgb'],
})

async function open({ width, height, ratio }) {
  const page = await browser.newPage({ viewport: { width, height }, deviceScaleFactor: ratio })
  page.on('pageerror', error => {
    throw error
  })
  await page.goto(`http://127.0.0.1:${server.httpServer.address().port}/tests/browser/draw2d.html`)
  await page.waitForFunction('window.page', null, { timeout: 60_000 })
  await settled(page)
  return page
}

/** All pictures and letters have come. */
async function settled(page) {
  await page.waitForLoadState('networkidle')
  await page.waitForFunction("document.fonts.status === 'loaded'")
  await page.evaluate('new Promise(done => requestAnimationFrame(() => requestAnimationFrame(done)))')
}

const colors = (page, ...args) => page.evaluate(args => window.page.colors(...args), args)
const color = async (page, ...args) => (await colors(page, ...args))[0]
const close = (a, b, by = 12) => a.every((value, i) => Math.abs(value - b[i]) <= by)

/** What must show on every screen. */
async function look(page, screen) {
  const paper = await color(page, 'Effects', 105, 120)
  const is = async (what, path, x, y, expected) => {
    const seen = await color(page, path, x, y)
    assert(close(seen, expected), `${screen}: ${what} is ${seen}, not ${expected}`)
  }
  await is('a jade button', 'Buttons/Jade', 70, -10, [37, 174, 148])
  const gold = await color(page, 'Buttons/Challenge', 70, -10)
  const [r, g, b] = await color(page, 'Effects/Grey')
  assert(r === g && g === b, `${screen}: grey is ${[r, g, b]}`)
  await is(
    'half a picture',
    'Effects/Pale',
    0,
    -10,
    gold.map((v, i) => (v + paper[i]) / 2),
  )
  await is('what a turn leaves out', 'Effects/Turn', 20, 30, paper)
  await is('the corner of a round mask', 'Effects/Hole', 40, 40, paper)
  const letters = await colors(page, 'Words/Title', -60, 0, 60)
  for (const ink of ['#ffffff', '#8e1d27']) {
    const rgb = ink.match(/\w\w/g).map(digits => Number.parseInt(digits, 16))
    assert(
      letters.some(seen => close(seen, rgb)),
      `${screen}: the title has no ${ink}`,
    )
  }
}

try {
  for (const [name, screen] of Object.entries(screens)) {
    const page = await open(screen)
    await look(page, name)
    if (pictures) await page.screenshot({ path: join(pictures, `${name}.png`) })
    if (name === 'tall') await use(page)
    await page.close()
  }
  console.log('2D drawing: all well')
} finally {
  await browser.close()
  await server.close()
}

/** Fingers, letters, another size, a lost graphics card. */
async function use(page) {
  for (const path of ['Buttons/Challenge', 'Buttons/Off']) {
    const { x, y } = await page.evaluate(path => window.page.spot(path), path)
    await page.mouse.click(x, y)
  }
  await page.waitForFunction("page.taps.join() === 'Challenge,Off'", null, { timeout: 5000 })

  const { x, y } = await page.evaluate("page.spot('Popup/Name')")
  await page.mouse.click(x, y)
  await page.waitForFunction("document.activeElement.placeholder === '输入昵称'", null, { timeout: 5000 })
  await page.keyboard.type('关羽123456')
  await page.keyboard.press('Enter')
  assert.equal(await page.evaluate("page.find('Popup/Name/Text')._parts[0].text"), '关羽1234')

  await page.setViewportSize({ width: 500, height: 700 })
  await settled(page)
  await look(page, 'resized')

  await page.evaluate("window.lost = page.stage.gl.getExtension('WEBGL_lose_context'); lost.loseContext()")
  await page.waitForFunction('page.stage.isLost')
  await page.evaluate('lost.restoreContext()')
  await page.waitForFunction('!page.stage.isLost')
  await settled(page)
  await look(page, 'restored')
}
