// The 3D drawing in a real browser, by the page draw3d.page.tsx.
import { expect, test } from 'vitest'
import { loseCard, sourcePage } from './source'

const opened = sourcePage('draw3d.html', 375, 667)

const night = [30, 18, 48] // behind everything

async function look(): Promise<void> {
  const { page } = opened
  await page.waitForFunction("page.color('Fight/Dust')[1] > 200 && page.color('Canvas/Sparks')[1] > 200")
  const color = (path: string, x: number, y: number) =>
    page.evaluate<number[]>(`page.color(${JSON.stringify([path, x, y]).slice(1, -1)})`)
  const green = await color('Canvas/Model', 30, 60) // the robe
  const seen = {
    hat: await color('Fight/Plain', 30, 75),
    struck: await color('Fight/Struck', 30, 75),
    gone: await color('Fight/Fading', 30, 75),
    beside: await color('Canvas/Model', 130, 60),
    pale: await color('Canvas/Pale', 30, 60),
  }
  const blade = [await color('Canvas/Mirrored', -38, 285), await color('Canvas/Mirrored', 38, 285)]
  const near = (values: number[]) => values.map(v => expect.closeTo(v, -1.4))
  expect(seen).toEqual({
    hat: [expect.toSatisfy(v => v > 180), expect.toSatisfy(v => v < 110), expect.toSatisfy(v => v < 110)],
    struck: near([255, 255, 255]),
    gone: near(night),
    beside: near(night),
    pale: near(green.map((v, i) => (v + night[i]!) / 2)),
  })
  expect(green[1]).toBeGreaterThan(green[0]! + 40)
  expect(blade.map(([red]) => red! > 120)).toEqual([false, true]) // in the other hand
}

test('a fight, models among the widgets and particles show', look)

test('a slot whose figure has gone shows nobody else', async () => {
  const { page } = opened
  const robe = () => page.evaluate<number[]>("page.color('Canvas/Slot', 36, 72)")
  const [red, green] = await robe()
  expect(green).toBeGreaterThan(red! + 40)
  await page.evaluate("page.empty('Canvas/Slot')")
  expect(await robe()).toEqual(night)
})

test('a portrait has a clear background', async () => {
  const [middle, corner] = await opened.page.evaluate<number[][]>('page.portrait()')
  expect(corner![3]).toBe(0)
  expect(middle![3]).toBe(255)
})

test('all of it outlives a lost graphics card', async () => {
  const { page } = opened
  // while the card draws a portrait
  await loseCard(
    page,
    `gl.fenceSync = (...how) => {
      delete gl.fenceSync
      const fence = gl.fenceSync(...how)
      lose()
      return fence
    }
    window.late = page.portrait()`,
  )
  await look()
  expect(await page.evaluate('late.then(([middle]) => middle[3])')).toBe(255)
})
