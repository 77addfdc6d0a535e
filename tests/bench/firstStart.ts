import { mkdtempSync, rmSync } from 'node:fs'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import { serve } from '../../service/main'
// @ts-expect-error a script without types
import { builtClient } from '../../tools/build.mjs'
import { finger } from '../browser/road'
import { openBrowser } from './browser'
import { print } from './figures'

/** A line in a village: milliseconds, and bytes a second. */
const line = { offline: false, latency: 400, downloadThroughput: 50_000, uploadThroughput: 50_000 }

/** What a newcomer's browser asks for until he stands in his first fight, and how long that takes on a slow line. */
export async function firstStart(): Promise<void> {
  const state = mkdtempSync(join(tmpdir(), 'bench-'))
  const settings = { tutorial: true, dragon: true }
  const game = await serve({ port: 0, state, pages: await builtClient(), settings })
  const browser = await openBrowser()
  try {
    const page = await browser.newPage({ viewport: { width: 320, height: 568 } })
    const devtools = await page.context().newCDPSession(page)
    await devtools.send('Network.enable')
    await devtools.send('Network.emulateNetworkConditions', line)
    const asked = new Set<string>()
    let files = 0
    let bytes = 0
    devtools.on('Network.requestWillBeSent', ({ requestId, request }) => {
      if (request.url.startsWith(game.url)) asked.add(requestId)
    })
    devtools.on('Network.loadingFinished', ({ requestId, encodedDataLength }) => {
      if (!asked.has(requestId) || !encodedDataLength) return // what the browser had kept has no length
      files++
      bytes += encodedDataLength
    })
    const opened = performance.now()
    await page.goto(game.url, { waitUntil: 'commit' })
    await finger(page).until('gb.Fight.inst.fighting && !kv.custom.showingLoading')
    print("To a newcomer's first fight, at 50 KB/s with 0.4 s delay", [
      { what: 'takes', value: (performance.now() - opened) / 1000, unit: 's', goal: 30 },
      { what: 'fetches', value: bytes / 1e6, unit: 'MB', goal: 1.2 },
      { what: 'asks', value: files, unit: 'times', goal: 60 },
    ])
  } finally {
    await browser.close()
    await game.close()
    rmSync(state, { recursive: true, force: true })
  }
}
