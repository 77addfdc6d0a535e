// Takes pictures of the test page:   node tests/page/shot.mjs --prefab Home/Popup/Toast --out /tmp/toast.png
//   --size 750x1334,1024x1366        several at once, each in a file of its own (/tmp/toast-1024x1366.png); --page kit in place of a prefab
//   --clip Attack --time 0.44 --view fight --yaw 180 --scale 300   for figures; whatever went wrong is printed, then the exit code is 1
import { execFileSync } from 'node:child_process'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import { parseArgs } from 'node:util'
import { chromium } from 'playwright-core'
import { createServer } from 'vite'

const text = { type: 'string' }
const { values } = parseArgs({
  options: {
    prefab: text,
    page: text,
    clip: text,
    time: text,
    view: text,
    yaw: text,
    scale: text,
    out: text,
    size: text,
  },
})
const { out = join(tmpdir(), 'shot.png'), size = '750x1334', ...query } = values
const sizes = size.split(',').map(s => s.split('x').map(Number))

const server = await createServer({
  root: join(import.meta.dirname, '../..'),
  logLevel: 'error',
  cacheDir: join(tmpdir(), 'test-page-cache'), // many may run at once
  server: { host: '127.0.0.1', port: 0, hmr: false, watch: null },
  optimizeDeps: { noDiscovery: true, include: ['pixi.js', 'three'] },
})
await server.listen()
const browser = await chromium.launch({
  executablePath: process.env.CHROMIUM ?? execFileSync('which', ['chromium']).toString().trim(),
  args: ['--use-angle=swiftshader', '--enable-unsafe-swiftshader', '--force-color-profile=srgb'],
})

let failed = false
const tell = problem => {
  failed = true
  console.error(problem)
}
try {
  const page = await browser.newPage({ viewport: { width: sizes[0][0], height: sizes[0][1] } })
  const broken = new Promise((_, stop) => {
    page.on('pageerror', stop)
    page.on('response', r => r.status() >= 500 && stop(new Error(`can't serve ${new URL(r.url()).pathname}`)))
  })
  const address = `http://127.0.0.1:${server.httpServer.address().port}/tests/page/index.html`
  await page.goto(`${address}?${new URLSearchParams(query)}`)
  const problems = await Promise.race([page.waitForFunction('window.ready', null, { timeout: 60_000 }), broken])
  for (const problem of await problems.jsonValue()) tell(problem)
  for (const [width, height] of sizes) {
    await page.setViewportSize({ width, height })
    await page.evaluate(
      () => new Promise(done => requestAnimationFrame(() => requestAnimationFrame(() => setTimeout(done, 60)))),
    )
    const path = sizes.length > 1 ? out.replace(/(?=\.png$)/, `-${width}x${height}`) : out
    await page.screenshot({ path })
    console.log(path)
  }
} catch (error) {
  tell(error.stack)
} finally {
  await browser.close()
  await server.close()
}
process.exit(failed ? 1 : 0)
