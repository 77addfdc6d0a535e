import { readdir, readFile } from 'node:fs/promises'
import type { ServerResponse } from 'node:http'
import { extname, join, sep } from 'node:path'
import { promisify } from 'node:util'
import { brotliCompress, constants, gzip } from 'node:zlib'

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
  return async (pathname, response) => {
    const file = files.get(pathname === '/' ? '/index.html' : safelyDecoded(pathname))
    const bytes = file && (await readFile(file).catch(() => null))
    if (!bytes) return void response.writeHead(404).end('not found')
    const type = TYPES[extname(file)] ?? 'application/octet-stream'
    // built files carry their content in their names
    const isBuilt = /^\/(assets|files)\//.test(pathname)
    if (isBuilt && WORDY.test(type)) await sendPacked(file, type, bytes, response)
    else
      response
        .writeHead(200, isBuilt ? forEver(type) : { 'content-type': type, 'cache-control': 'no-cache' })
        .end(bytes)
  }
}

const QUICKLY = { params: { [constants.BROTLI_PARAM_QUALITY]: 9 } } // the tightest takes seconds
const packers = { br: (bytes: Uint8Array) => promisify(brotliCompress)(bytes, QUICKLY), gzip: promisify(gzip) }
const packed = new Map<string, Promise<Buffer>>()

/** What never changes under its name is packed once, as tightly as the browser can unpack it. */
export async function sendPacked(
  name: string,
  type: string,
  bytes: Uint8Array,
  response: ServerResponse,
): Promise<void> {
  const accepted = String(response.req.headers['accept-encoding'])
  const coding = (['br', 'gzip'] as const).find(each => accepted.includes(each))
  if (!coding) return void response.writeHead(200, forEver(type)).end(bytes)
  const key = `${coding} ${name}`
  if (!packed.has(key)) packed.set(key, packers[coding](bytes))
  const body = await packed.get(key)
  response.writeHead(200, { ...forEver(type), 'content-encoding': coding, vary: 'accept-encoding' }).end(body)
}

const forEver = (type: string) => ({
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
