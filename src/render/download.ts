// How files reach the page. On a train a line may stand still without ever breaking: each wait has an end here.

const SILENCES = [8, 15, 30] // seconds without a single byte until a file is asked for again, then until it is given up
const SHARE = 6 // times as long while other files still come: browsers fetch only a few at the same time
const PAUSE = 1000 // milliseconds after a line that broke

const QUIET = 10_000 // ms without a byte after which the line is free; a slow phone computes for some seconds between two files

let lastByte = 0 // ms, of any file

/** Settles when nothing has come for a while: time for what nobody needs yet. */
export async function quiet(): Promise<void> {
  while (performance.now() - lastByte < QUIET) await new Promise(resolve => setTimeout(resolve, QUIET / 3))
}

const packs = new Map<string, Promise<Record<string, string>>>()

/** Small pictures and sounds come many in a file, which the address names before the sign #. */
async function unpack(url: string): Promise<Response> {
  const [file, part] = url.split('#') as [string, string]
  let pack = packs.get(file)
  if (!pack) {
    pack = download(file).then(response => response.json())
    pack.catch(() => packs.delete(file)) // the next one asks again
    packs.set(file, pack)
  }
  return new Response((await pack)[part], { headers: { 'content-type': 'image/svg+xml' } })
}

/**
 * The whole file, unless it has more than `most` bytes. One that fails or stands still is asked for again; in the end
 * this throws, and may be called anew.
 */
export async function download(url: string, anew = false, most = Infinity): Promise<Response> {
  if (url.includes('#')) return unpack(url)
  for (const [i, silence] of SILENCES.entries()) {
    try {
      return await fetchWhole(url, silence * 1000, anew ? 'reload' : 'default', most)
    } catch (error) {
      if (error instanceof Refused || i === SILENCES.length - 1) throw error
      await new Promise(resolve => setTimeout(resolve, PAUSE))
    }
  }
  throw new Error(url)
}

/** Asking again would change nothing. */
class Refused extends Error {}

async function fetchWhole(url: string, silence: number, cache: RequestCache, most: number): Promise<Response> {
  const control = new AbortController()
  let own = performance.now()
  const heard = () => {
    own = lastByte = performance.now()
  }
  const watch = setInterval(() => {
    const now = performance.now()
    const alone = now - Math.max(own, lastByte) > silence
    if (alone || now - own > SHARE * silence) control.abort(new Error(`${url} stands still`))
  }, 1000)
  try {
    // some are other players' pictures: their hosts learn nothing
    const response = await fetch(url, { signal: control.signal, cache, referrerPolicy: 'no-referrer' })
    if (!response.ok) throw new Refused(`${url}: ${response.status}`)
    const parts: Uint8Array<ArrayBuffer>[] = []
    let bytes = 0
    const reader = response.body!.getReader()
    for (let part = await reader.read(); !part.done; part = await reader.read()) {
      heard()
      parts.push(part.value)
      bytes += part.value.length
      if (bytes <= most) continue
      void reader.cancel()
      throw new Refused(`${url}: more than ${most} bytes`)
    }
    return new Response(new Blob(parts), { headers: response.headers })
  } finally {
    clearInterval(watch)
  }
}
