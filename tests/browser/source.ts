import { tmpdir } from 'node:os'
import { join } from 'node:path'
import { chromium, type Page } from 'playwright-core'
import { createServer } from 'vite'
import { afterAll, beforeAll, expect } from 'vitest'
// @ts-expect-error a script without types
import { findChromium, root } from '../../tools/setup.mjs'

/** A page of this folder, served from the sources. It is there in all tests of the file, and is ready when it sets `window.page`. */
export function sourcePage(path: string, width: number, height: number): { page: Page; problems: string[] } {
  const problems: string[] = [] // what the browser complained of, the graphics card included
  const opened = { problems } as { page: Page; problems: string[] }
  const ends: (() => Promise<unknown>)[] = []
  beforeAll(async () => {
    const server = await createServer({
      root,
      logLevel: 'silent',
      cacheDir: join(tmpdir(), 'test-page-cache'),
      server: { host: '127.0.0.1', port: 0, hmr: false, watch: null },
      optimizeDeps: { noDiscovery: true, include: ['pixi.js', 'three'] },
    })
    ends.push(() => server.close())
    await server.listen()
    const browser = await chromium.launch({
      executablePath: findChromium(),
      args: ['--use-angle=swiftshader', '--enable-unsafe-swiftshader', '--force-color-profile=srgb'],
    })
    ends.unshift(() => browser.close())
    const page = await browser.newPage({ viewport: { width, height } })
    page.on('pageerror', error => expect.unreachable(error.stack))
    page.on('console', said => /error|warning/.test(said.type()) && problems.push(said.text()))
    await page.goto(new URL(`tests/browser/${path}`, server.resolvedUrls!.local[0]).href)
    await page.waitForFunction('window.page', null, { timeout: 60_000 })
    opened.page = page
  }, 120_000)
  afterAll(async () => {
    for (const end of ends) await end()
  })
  return opened
}
