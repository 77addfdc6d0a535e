import { readdir, readFile } from 'node:fs/promises'
import type { ServerResponse } from 'node:http'
import { extname, join, sep } from 'node:path'
import { promisify } from 'node:util'
import { gzip } from 'node:zlib'

const TYPES: Record<string, string> = {
  '.html': 'text/html; charset=utf-8',
  '.js': 'text/javascript; charset=utf-8',
  '.css': 'text/css; charset=utf-8',
  '.json': 'application/json',
  '.svg': 'image/svg+xml',
  '.png': 'image/png',
  '.webp': 'image/webp',
  '.woff2': 'font/woff2',
  '.wav': 'audio/wav',
  '.mp3': 'audio/mpeg',
}
const WORDY = /^text|json|svg/ // a third is left of these when they are packed

/** Answers with the files that lie in the folder now; no address leads anywhere else. */
export async function pagesIn(folder: string): Promise<(pathname: string, response: ServerResponse) => Promise<void>> {
  const found = await readdir(folder, { recursive: true, withFileTypes: true }).catch(() => [])
  const files = new Map<string, string>()
  for (const entry of found) {
    const path = join(entry.parentPath, entry.name)
    if (entry.isFile()) files.set(path.slice(folder.length).replaceAll(sep, '/'), path)
  }
  const packed = new Map<string, Promise<Buffer>>()
  return async (pathname, response) => {
    const file = files.get(pathname === '/' ? '/index.html' : safelyDecoded(pathname))
    const bytes = file && (await readFile(file).catch(() => null))
    if (!bytes) return void response.writeHead(404).end('not found')
    const type = TYPES[extname(file)] ?? 'application/octet-stream'
    // built files carry their content in their names
    const isBuilt = /^\/(assets|files)\//.test(pathname)
    const headers = isBuilt ? forEver(type) : { 'content-type': type, 'cache-control': 'no-cache' }
    if (!isBuilt || !WORDY.test(type) || !/\bgzip\b/.test(String(response.req.headers['accept-encoding'])))
      return void response.writeHead(200, headers).end(bytes)
    if (!packed.has(file)) packed.set(file, promisify(gzip)(bytes))
    const body = await packed.get(file)
    response.writeHead(200, { ...headers, 'content-encoding': 'gzip', vary: 'accept-encoding' }).end(body)
  }
}

export const forEver = (type: string) => ({
  'content-type': type,
  'cache-control': 'public, max-age=31536000, immutable',
})

function safelyDecoded(pathname: string): string {
  try {
    return decodeURIComponent(pathname)
  } catch {
    return ''
  }
}
