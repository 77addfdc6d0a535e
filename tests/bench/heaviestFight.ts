import { mkdtempSync, rmSync } from 'node:fs'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import type { Page } from 'playwright-core'
import { build } from 'vite'
// @ts-expect-error a script without types
import { root } from '../../tools/setup.mjs'
import { launch } from '../browser/chromium'
import { serveExactly } from './browser'
import { print } from './figures'

const FRAMES = 600
/** Few pixels: without a graphics card they would cost more than the script, and slow it down. */
const viewport = { width: 150, height: 267 }

/** The page as players would get it, with the game service in it. */
async function buildPage(outDir: string): Promise<void> {
  process.env['NODE_ENV'] = 'production'
  await build({
    root,
    logLevel: 'error',
    resolve: { alias: [{ find: /^node:.*/, replacement: join(root, 'tests/page/fightNode.ts') }] },
    build: { outDir, emptyOutDir: true, rolldownOptions: { input: join(root, 'tests/bench/index.html') } },
  })
}

export async function heaviestFight(): Promise<void> {
  const folder = mkdtempSync(join(tmpdir(), 'bench-'))
  await buildPage(folder)
  const server = await serveExactly(folder)
  const browser = await launch()
  try {
    const page = await browser.newPage({ viewport })
    page.on('pageerror', error => console.error(error.stack))
    await page.goto(`${server.url}/tests/bench/index.html`)
    await page.waitForFunction('window.bench', null, { timeout: 600_000 })
    await measure(page)
  } finally {
    await browser.close()
    server.close()
    rmSync(folder, { recursive: true, force: true })
  }
}

async function measure(page: Page): Promise<void> {
  const times = await page.evaluate(frames => window.bench!.measureFight(frames), FRAMES)
  const ratio = await page.evaluate(frames => window.bench!.compare(frames), FRAMES / 2)
  const turn = await page.evaluate(frames => window.bench!.measureTurns(frames), 10 * FRAMES)
  const left = await growth(page) // last: by now the pools are full
  const there = Object.entries(times.there).map(([what, count]) => `${count} ${what}`)
  print(`The heaviest fight: ${there.join(', ')}`, [
    { what: 'hooks, with a turn of the fight', value: times.hooks, unit: 'ms', goal: 1.2 },
    { what: 'timers, tweens, clips, layout', value: times.rest, unit: 'ms', goal: 0.4 },
    { what: 'drawing', value: times.drawing, unit: 'ms', goal: 1.4 },
    { what: 'draw calls', value: times.calls, unit: '', goal: 120 },
    { what: 'a whole frame', value: times.whole, unit: 'ms' },
    { what: '99 of 100 frames stay below', value: times.late, unit: 'ms' },
    { what: 'a turn of all fighters and shots', value: turn.usual, unit: 'ms', goal: 0.5 },
    { what: '99 of 100 turns stay below', value: turn.late, unit: 'ms', goal: 2 },
    { what: 'a thousand frames leave on the heap', value: left, unit: 'KB', goal: 100 },
    { what: 'the scene, against three.js and PixiJS moved by hand', value: ratio, unit: 'times', goal: 1.25 },
  ])
}

async function growth(page: Page): Promise<number> {
  const inspector = await page.context().newCDPSession(page)
  const used = async () => {
    await inspector.send('HeapProfiler.collectGarbage')
    return (await inspector.send('Runtime.getHeapUsage')).usedSize
  }
  const before = await used()
  await page.evaluate(() => window.bench!.playOn(3000)) // it goes up and down by more than one thousand would leave
  return ((await used()) - before) / 1024 / 3
}
