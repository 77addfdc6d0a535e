// What the game can load by path, as `virtual:files`: the files of assets/, and pictures and sounds that are data.
import { createHash } from 'node:crypto'
import { existsSync, readdirSync, readFileSync } from 'node:fs'
import { join } from 'node:path'
import { type Plugin, runnerImport } from 'vite'
import type { Drawn } from '../src/pictures/picture.ts'
import { inlineIcons } from './icons.ts'

export interface Entry {
  kind: 'frame' | 'sound' | 'json' | 'text' | 'bytes'
  url: string
  w?: number // frames: design units
  h?: number
  length?: number // sounds: seconds
}
/** An entry without its address, and where its content comes from. */
interface Asset extends Omit<Entry, 'url'> {
  extension: string
  content: () => string | Buffer
  file?: string // from the root, when it is one already
}

const kinds: Record<string, Entry['kind']> = { json: 'json', txt: 'text' }
const types: Record<string, string> = { svg: 'image/svg+xml', json: 'application/json' }

export function assets(): Plugin {
  const id = '\0virtual:files'
  let root = ''
  let base = '/'
  let building = false
  let found: Promise<Map<string, Asset>> | undefined
  const find = () => (found ??= collect(root))
  return {
    name: 'assets',
    configResolved(config) {
      root = config.root
      base = config.base
      building = config.command === 'build'
    },
    resolveId: name => (name === 'virtual:files' ? id : undefined),
    async load(name) {
      if (name !== id) return
      const index: Record<string, Entry> = {}
      for (const [path, { extension, content, file, ...entry }] of await find()) {
        let url = base + (file ?? `made/${path}.${extension}`)
        if (building) {
          const source = content()
          const hash = createHash('sha256').update(source).digest('hex').slice(0, 8)
          const fileName = `files/${path}.${hash}.${extension}`
          this.emitFile({ type: 'asset', fileName, source })
          url = base + fileName
        }
        index[path] = { ...entry, url }
      }
      return `export default ${JSON.stringify(index)}`
    },
    configureServer(server) {
      server.middlewares.use(async (request, response, next) => {
        const [, path, extension] = decodeURIComponent(request.url ?? '').match(/^\/made\/(.+)\.(\w+)$/) ?? []
        const asset = path && (await find()).get(path)
        if (!asset) return next()
        response.setHeader('content-type', types[extension] ?? 'application/octet-stream')
        response.end(asset.content())
      })
    },
    hotUpdate({ file, modules }) {
      if (!/\/(assets|src\/pictures|src\/sounds)\//.test(file)) return
      found = undefined
      const index = this.environment.moduleGraph.getModuleById(id)
      return index ? [...modules, index] : modules
    },
  }
}

async function collect(root: string): Promise<Map<string, Asset>> {
  const all = new Map<string, Asset>()
  const add = (path: string, asset: Asset) => {
    if (all.has(path)) throw new Error(`two assets are called ${path}`)
    all.set(path, asset)
  }
  for (const file of list(join(root, 'assets'))) {
    const [, path, extension] = file.match(/^(.+)\.(\w+)$/) ?? []
    if (!path) continue
    const content = () => readFileSync(join(root, 'assets', file))
    add(path, { kind: kinds[extension] ?? 'bytes', extension, content, file: `assets/${file}` })
  }
  const { module } = await runnerImport<typeof import('./rows.ts')>(join(root, 'tools/rows.ts'), {
    configFile: false,
    root,
    logLevel: 'error',
  })
  for (const [path, row] of named<Drawn>(module.pictures, 'pictures', 'svg'))
    add(path, { kind: 'frame', w: row.w, h: row.h, extension: 'svg', content: () => drawn(row) })
  for (const [path, row] of named<{ length: number }>(module.sounds, 'sounds', 'length'))
    add(path, { kind: 'sound', length: row.length, extension: 'json', content: () => JSON.stringify(row) })
  return all
}

function list(folder: string, below = ''): string[] {
  if (!existsSync(folder)) return []
  return readdirSync(join(folder, below), { withFileTypes: true }).flatMap(e =>
    e.isDirectory() ? list(folder, `${below}${e.name}/`) : below + e.name,
  )
}

/** Rows by path: a module holds one row, or several by name. A row is known by the field `mark`. */
function named<T>(modules: Record<string, unknown>, folder: string, mark: string): [string, T][] {
  return Object.entries(modules).flatMap(([file, content]) => {
    const path = file.slice(file.indexOf(`/${folder}/`) + folder.length + 2, -'.ts'.length)
    const rows = content as Record<string, T>
    return mark in rows
      ? [[path, rows as T]]
      : Object.entries(rows).map(([name, row]): [string, T] => [`${path}/${name}`, row])
  })
}

function drawn({ w, h, svg, scale = 2 }: Drawn): string {
  const size = `width="${w * scale}" height="${h * scale}" viewBox="0 0 ${w} ${h}"`
  const body = inlineIcons(svg).replace(/\d+\.\d{3,}/g, digits => String(Number(Number(digits).toFixed(2))))
  return `<svg xmlns="http://www.w3.org/2000/svg" ${size}>${body}</svg>`
}
