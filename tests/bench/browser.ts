import { createServer } from 'node:http'
import type { AddressInfo } from 'node:net'
import { chromium } from 'playwright-core'
import { pagesIn } from '../../service/pages'
// @ts-expect-error a script without types
import { findChromium } from '../../tools/setup.mjs'

const ARGS = ['--use-angle=swiftshader', '--enable-unsafe-swiftshader', '--force-color-profile=srgb']

export const openBrowser = () => chromium.launch({ executablePath: findChromium(), args: ARGS })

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
