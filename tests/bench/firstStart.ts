import { finger } from '../browser/road'
import { withGame } from './browser'
import { print } from './figures'

/** A line in a village: milliseconds, and bytes a second. */
const line = { offline: false, latency: 400, downloadThroughput: 50_000, uploadThroughput: 50_000 }

/** What a newcomer's browser asks for until he stands in his first fight, and how long that takes on a slow line. */
export const firstStart = (): Promise<void> =>
  withGame({ tutorial: true, dragon: true }, async (browser, url) => {
    const page = await browser.newPage({ viewport: { width: 320, height: 568 } })
    const devtools = await page.context().newCDPSession(page)
    await devtools.send('Network.enable')
    await devtools.send('Network.emulateNetworkConditions', line)
    const asked = new Set<string>()
    let files = 0
    let bytes = 0
    devtools.on('Network.requestWillBeSent', ({ requestId, request }) => {
      if (request.url.startsWith(url)) asked.add(requestId)
    })
    devtools.on('Network.loadingFinished', ({ requestId, encodedDataLength }) => {
      if (!asked.has(requestId) || !encodedDataLength) return // what the browser had kept has no length
      files++
      bytes += encodedDataLength
    })
    const opened = performance.now()
    await page.goto(url, { waitUntil: 'commit' })
    await finger(page).until('gb.Fight.inst.fighting && !kv.custom.showingLoading')
    print("To a newcomer's first fight, at 50 KB/s with 0.4 s delay", [
      { what: 'takes', value: (performance.now() - opened) / 1000, unit: 's', goal: 30 },
      { what: 'fetches', value: bytes / 1e6, unit: 'MB', goal: 1.2 },
      { what: 'asks', value: files, unit: 'times', goal: 60 },
    ])
  })
