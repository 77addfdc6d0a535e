// How the built page loads scripts. `vite.config.ts` puts this in the place of the build's own way, which hands them to the
// browser at once. A browser never asks twice for a script: one that stands still would never come, and one that failed
// might stay away as long as the page is open. So each file is downloaded first; the browser then finds it among what it
// has kept.
import { download } from './download'

const arriving = new Map<string, Promise<unknown>>() // by address
let keeping: Promise<boolean> | undefined

/** `files`: all that the import needs, from the page's root. */
export async function __vitePreload<T>(load: () => Promise<T>, files: string[] = []): Promise<T> {
  keeping ??= keepsFiles()
  if (await keeping) await Promise.all(files.map(file => arrive(import.meta.env.BASE_URL + file)))
  return load()
}

function arrive(url: string): Promise<unknown> {
  let arrival = arriving.get(url)
  if (!arrival) {
    arrival = document.querySelector(`[src="${url}"], link[href="${url}"]`) ? Promise.resolve() : download(url)
    arrival.catch(() => arriving.delete(url)) // the next import tries again
    arriving.set(url, arrival)
  }
  return arrival
}

const FROM_LINE = 300 // bytes that a browser counts at most for what it had kept

/** Private windows may keep nothing, and would load each script twice. The page's first one is small enough to try. */
async function keepsFiles(): Promise<boolean> {
  const { href } = document.querySelector<HTMLLinkElement>('link[rel="modulepreload"]')!
  await download(href).catch(() => {})
  await new Promise(resolve => setTimeout(resolve)) // until then it isn't listed
  const again = performance.getEntriesByName(href).at(-1) as PerformanceResourceTiming | undefined
  return !(again && again.transferSize > FROM_LINE)
}
