// Takes pictures of the test page:   node tests/page/shot.mjs --prefab Home/Popup/Toast --out /tmp/toast.png
//   several at once: --prefab A,B and --size 750x1334,1024x1366 (each gets a file of its own); --page figures, clips --of GuanYu, pictures --of Textures/Home/Item
//   Many shots in a row are faster against one server: start it with --serve 5200, and set TEST_PAGE=http://127.0.0.1:5200
//   --log 1 prints what the page logs, as the measuring tools of src/debug/tools do: --prefab Test/TestMaterial --log 1
//   figures: --clip Attack --time 0.44 --view fight --yaw 180 --scale 300. Whatever goes wrong is printed; then the exit code is 1.
//   --page fight, effects, skill, pet, home, offers, view: what each of them can show stands above its code, tests/page/NAME.page.tsx
import { mkdtempSync, readFileSync, rmSync } from 'node:fs'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import { chromium } from 'playwright-core'
import { createServer } from 'vite'
import { findChromium, howToGetChromium, stop } from '../../tools/setup.mjs'

if (process.argv.includes('--help')) {
  const lines = readFileSync(import.meta.filename, 'utf8').split('\n')
  console.log(
    lines
      .slice(
        0,
        lines.findIndex(line => !line.startsWith('//')),
      )
      .join('\n'),
  )
  process.exit()
}

const PATIENCE = 90_000 // ms, for a busy machine

const options = {}
for (let i = 2; i < process.argv.length; i += 2) options[process.argv[i].replace('--', '')] = process.argv[i + 1]
const { out = join(tmpdir(), 'shot.png'), size = '750x1334', prefab = '', ...query } = options
const sizes = size.split(',')
const prefabs = prefab.split(',')

const server = process.env.TEST_PAGE ? null : await serve()
if (options.serve) await new Promise(() => {})
const origin = process.env.TEST_PAGE ?? `http://127.0.0.1:${server.httpServer.address().port}`
const address = `${origin}/tests/page/index.html`
const browser = await chromium.launch({
  executablePath: findChromium() ?? stop(howToGetChromium),
  args: ['--use-angle=swiftshader', '--enable-unsafe-swiftshader', '--force-color-profile=srgb'],
})

let failed = false
const tell = problem => {
  failed = true
  console.error(problem)
}

/** One prefab in all sizes. */
async function shoot(prefab) {
  const page = await browser.newPage({ viewport: pixels(sizes[0]) })
  page.setDefaultTimeout(PATIENCE)
  const broken = new Promise((_, reject) => {
    page.on('pageerror', error => {
      tell(error.stack)
      setTimeout(reject, 3000, new Error('the page gave up')) // unless it went on
    })
  })
  if (options.log) page.on('console', line => console.log(line.text()))
  page.on('response', r => r.status() >= 500 && tell(`broken: ${new URL(r.url()).pathname}`))
  await page.goto(`${address}?${new URLSearchParams(prefab ? { prefab, ...query } : query)}`)
  const problems = await Promise.race([page.waitForFunction('window.ready'), broken])
  for (const problem of await problems.jsonValue()) tell(problem)
  const later = await page.evaluate('window.later?.length ?? 0')
  for (let moment = 0; moment <= later; moment++) {
    if (moment) await page.evaluate(`later[${moment - 1}]()`)
    for (const size of sizes) {
      await page.setViewportSize(pixels(size))
      await page.evaluate('redrawn()')
      const parts = [prefabs.length > 1 && prefab.split('/').at(-1), sizes.length > 1 && size, later && moment + 1]
      const path = out.replace(/\.png$/, `${['', ...parts.filter(Boolean)].join('-')}.png`)
      await page.screenshot({ path })
      console.log(path)
    }
  }
  await page.close()
}
const pixels = size => {
  const [width, height] = size.split('x').map(Number)
  return { width, height }
}

for (const prefab of prefabs) await shoot(prefab).catch(error => tell(error.message))
await browser.close()
await server?.close()
if (server) rmSync(server.config.cacheDir, { recursive: true, force: true })
process.exit(failed ? 1 : 0)

async function serve() {
  const server = await createServer({
    root: join(import.meta.dirname, '../..'),
    logLevel: 'silent',
    cacheDir: mkdtempSync(join(tmpdir(), 'test-page-')), // of its own: several shots may run side by side
    server: {
      host: '127.0.0.1',
      port: Number(options.serve ?? 0),
      hmr: { overlay: false },
      ws: false, // a page stays as it was opened
      watch: options.serve ? undefined : null,
    },
    plugins: [{ name: 'tables', configureServer: sendTables }, serviceInPage()],
    optimizeDeps: { noDiscovery: true, include: ['pixi.js', 'three'] },
  })
  return server.listen()
}

/** The game's tables, which only Node can put together. */
function sendTables(server) {
  server.middlewares.use('/tables.json', async (_request, response) => {
    const { tables } = await server.ssrLoadModule('/data/tables.ts')
    response.setHeader('content-type', 'application/json').end(JSON.stringify(tables))
  })
}

/** Fights bring the game service into the page, where Node's own modules are missing. */
function serviceInPage() {
  return {
    name: 'service in the page',
    enforce: 'pre',
    resolveId: (name, _from, { ssr }) =>
      name.startsWith('node:') && !ssr ? join(import.meta.dirname, 'fightNode.ts') : null,
  }
}
