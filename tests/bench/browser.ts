import { mkdtempSync, rmSync } from 'node:fs'
import { createServer } from 'node:http'
import type { AddressInfo } from 'node:net'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import type { Browser } from 'playwright-core'
import { serve } from '../../service/main'
import { pagesIn } from '../../service/pages'
import type { Settings } from '../../service/settings'
// @ts-expect-error a script without types
import { builtClient } from '../../tools/build.mjs'
import { launch } from '../browser/chromium'

/** Hands over a browser and the built game's address. Players and all else are gone afterwards. */
export async function withGame(
  settings: Partial<Settings>,
  use: (browser: Browser, url: string) => Promise<void>,
): Promise<void> {
  const state = mkdtempSync(join(tmpdir(), 'bench-'))
  const game = await serve({ port: 0, state, pages: await builtClient(), settings })
  const browser = await launch()
  try {
    await use(browser, game.url)
  } finally {
    await browser.close()
    await game.close()
    rmSync(state, { recursive: true, force: true })
  }
}

/** Serves a folder to pages that may measure in steps of 5 microseconds, where others get 100. */
export async function serveExactly(folder: string) {
  const page = await pagesIn(folder)
  const server = createServer((request, response) => {
    response.setHeader('cross-origin-opener-policy', 'same-origin')
    response.setHeader('cross-origin-embedder-policy', 'require-corp')
    void page(new URL(request.url!, 'http://localhost').pathname, response)
  })
  await new Promise<void>(ready => server.listen(0, '127.0.0.1', ready))
  return {
    url: `http://127.0.0.1:${(server.address() as AddressInfo).port}`,
    close(): void {
      server.closeAllConnections()
      server.close()
    },
  }
}
