// How the built page loads scripts and style sheets. `vite.config.ts` puts this in the place of the build's own way, which
// hands them to the browser at once. A browser never asks twice for a script: one that stands still would never come, and
// one that failed might stay away as long as the page is open. So each file is downloaded first; the browser then finds it
// among what it has kept.
import { download } from './download'

const arriving = new Map<string, Promise<unknown>>() // by address

/** `files`: all that the import needs, from the page's root. */
export async function __vitePreload<T>(load: () => Promise<T>, files: string[] = []): Promise<T> {
  await Promise.all(files.map(file => arrive(import.meta.env.BASE_URL + file)))
  return load()
}

function arrive(url: string): Promise<unknown> {
  let arrival = arriving.get(url)
  if (!arrival) {
    arrival = url.endsWith('.css') ? useSheet(url) : isInPage(url) ? Promise.resolve() : download(url)
    arrival.catch(() => arriving.delete(url)) // the next import tries again
    arriving.set(url, arrival)
  }
  return arrival
}

const isInPage = (url: string) => !!document.querySelector(`[src="${url}"], link[href="${url}"]`)

async function useSheet(url: string): Promise<void> {
  await download(url)
  const link = document.createElement('link')
  link.rel = 'stylesheet'
  link.href = url
  await new Promise((resolve, reject) => {
    link.onload = resolve
    link.onerror = () => reject(new Error(url))
    document.head.append(link)
  })
}
