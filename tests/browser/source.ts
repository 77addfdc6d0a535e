import { join } from 'node:path'
import type { Page } from 'playwright-core'
import { createServer } from 'vite'
import { afterAll, beforeAll, expect } from 'vitest'
// @ts-expect-error a script without types
import { root } from '../../tools/setup.mjs'
import { launch, PATIENCE } from './chromium'

/** A page of this folder, served from the sources. It is there in all tests of the file, and is ready when it sets `window.page`. */
export function sourcePage(path: string, width: number, height: number): { page: Page; problems: string[] } {
  const problems: string[] = [] // what the browser complained of, the graphics card included
  const opened = { problems } as { page: Page; problems: string[] }
  const ends: (() => Promise<unknown>)[] = []
  beforeAll(async () => {
    const server = await createServer({
      root,
      logLevel: 'silent',
      cacheDir: join(root, 'node_modules/.test-pages'), // another checkout has its own
      server: { host: '127.0.0.1', port: 0, hmr: false, watch: null },
      optimizeDeps: { noDiscovery: true, include: ['pixi.js', 'three'] },
    })
    ends.push(() => server.close())
    await server.listen()
    const browser = await launch()
    ends.unshift(() => browser.close())
    const page = await browser.newPage({ viewport: { width, height }, hasTouch: true })
    page.setDefaultTimeout(PATIENCE)
    page.on('pageerror', error => expect.unreachable(error.stack))
    page.on('console', said => /error|warning/.test(said.type()) && problems.push(said.text()))
    await page.goto(new URL(`tests/browser/${path}`, server.resolvedUrls!.local[0]).href)
    await page.waitForFunction('window.page')
    opened.page = page
  })
  afterAll(async () => {
    for (const end of ends) await end()
  })
  return opened
}

/**
 * The graphics card forgets everything, and is back a moment later: a page that is without it for seconds loads anew.
 * `when` may let it go in the middle of something.
 */
export async function loseCard(page: Page, when = 'lose()'): Promise<void> {
  await page.evaluate(`new Promise(back => {
    const { canvas, gl } = page.stage
    const card = (window.card ??= gl.getExtension('WEBGL_lose_context'))
    const lose = () => card.loseContext()
    canvas.addEventListener('webglcontextlost', () => setTimeout(() => card.restoreContext(), 100), { once: true })
    canvas.addEventListener('webglcontextrestored', () => back(), { once: true })
    ${when}
  })`)
}
