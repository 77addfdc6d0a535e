// What the game can load by path, as `virtual:files`: the files of assets/, and pictures and sounds that are data.
import { createHash } from 'node:crypto'
import { existsSync, readdirSync, readFileSync } from 'node:fs'
import type { ServerResponse } from 'node:http'
import { join } from 'node:path'
import { type Plugin, runnerImport } from 'vite'
import type { Drawn, Portrait } from '../src/pictures/picture.ts'
import type { Sound, Tune } from '../src/sounds/sound.ts'
import { inlineIcons } from './icons.ts'
import { outlined } from './outline.ts'

export interface Entry {
  kind: 'frame' | 'sound' | 'json' | 'text' | 'bytes'
  url: string
  w?: number // frames: design units
  h?: number
  length?: number // sounds: seconds
}
interface Asset {
  entry: Omit<Entry, 'url'>
  source?: Source
  portrait?: Omit<Portrait, 'svg'> // with `source` below it
}
interface Source {
  extension: string
  read: () => string | Buffer
  file?: string // from the root, when it is one already
}

const kinds: Record<string, Entry['kind']> = { json: 'json', txt: 'text' }
const types: Record<string, string> = { svg: 'image/svg+xml', json: 'application/json' }

const ALONE = 12_000 // letters from which one has a file to itself

/** The projects of one test run share it. */
let found: Promise<Map<string, Asset>> | undefined

export function assets(): Plugin {
  const id = '\0virtual:files'
  let root = ''
  let base = '/'
  let building = false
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
      const emit = (path: string, extension: string, source: string | Buffer) => {
        const hash = createHash('sha256').update(source).digest('hex').slice(0, 8)
        const fileName = `files/${path}.${hash}.${extension}`
        this.emitFile({ type: 'asset', fileName, source })
        return base + fileName
      }
      // notes of the makers' own tools stay out of the build
      const all = [...(await find())].filter(([path]) => !building || !path.startsWith('Tool/'))
      const packed = new Map<string, string>()
      for (const [pack, contents] of building ? smallFiles(all) : []) {
        const url = emit(pack, 'json', JSON.stringify(contents))
        for (const file in contents) packed.set(file, `${url}#${file}`)
      }
      const address = (path: string, { extension, read, file }: Source) =>
        packed.get(`${path}.${extension}`) ??
        (building ? emit(path, extension, read()) : base + (file ?? `made/${path}.${extension}`))
      const index: Record<string, Entry> = {}
      for (const [path, { entry, source, portrait }] of all) {
        const under = source && address(path, source)
        const url = portrait ? `portrait:${encodeURIComponent(JSON.stringify({ ...portrait, under }))}` : under!
        index[path] = { ...entry, url }
      }
      return `export default ${JSON.stringify(index)}`
    },
    configureServer(server) {
      const serve = async (url: string, response: ServerResponse): Promise<boolean> => {
        const [, path = '', extension = ''] = decodeURIComponent(url).match(/^\/made\/(.+)\.(\w+)$/) ?? []
        const source = (await find()).get(path)?.source
        if (source) response.setHeader('content-type', types[extension] ?? 'application/octet-stream')
        if (source) response.end(source.read())
        return !!source
      }
      server.middlewares.use((request, response, next) => {
        if (!request.url?.startsWith('/made/')) return next()
        serve(request.url, response).then(done => done || next(), next)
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

/** What is data travels together, by the part of the game that needs it: a line with a long way asks dearly for every file. */
function smallFiles(all: [string, Asset][]): Map<string, Record<string, string>> {
  const packs = new Map<string, Record<string, string>>()
  for (const [path, { source }] of all) {
    if (!source || source.file) continue
    const content = source.read().toString()
    if (content.length > ALONE) continue
    const [pack] = path.match(/^\w+\/(Home\/)?\w+/)!
    packs.set(pack, { ...packs.get(pack), [`${path}.${source.extension}`]: content })
  }
  return packs
}

async function collect(root: string): Promise<Map<string, Asset>> {
  const all = new Map<string, Asset>()
  const add = (path: string, asset: Asset) => {
    if (all.has(path)) throw new Error(`two assets are called ${path}`)
    all.set(path, asset)
  }
  for (const file of list(join(root, 'assets'))) {
    const [, path, extension] = file.match(/^(.+)\.(\w+)$/) ?? []
    if (!path || (file === 'table.bin' && process.env.VITEST)) continue // tests bring their own tables
    const read = () => readFileSync(join(root, 'assets', file))
    add(path, { entry: { kind: kinds[extension] ?? 'bytes' }, source: { extension, read, file: `assets/${file}` } })
  }
  const { module } = await runnerImport<typeof import('./rows.ts')>(join(root, 'tools/rows.ts'), {
    configFile: false,
    root,
    logLevel: 'error',
  })
  for (const [path, row] of named<Drawn | Portrait>(module.pictures, 'pictures', 'w')) {
    const { svg, scale = 2, ...portrait } = row
    const source = svg === undefined ? svg : { extension: 'svg', read: () => drawn({ ...row, svg, scale }) }
    add(path, {
      entry: { kind: 'frame', w: row.w, h: row.h },
      source,
      ...('portrait' in portrait && { portrait: { ...portrait, scale } }),
    })
  }
  for (const [path, row] of named<Sound | Tune>(module.sounds, 'sounds', 'parts')) {
    const source = { extension: 'json', read: () => JSON.stringify(row) }
    add(path, { entry: { kind: 'sound', length: module.lengthOf(row) }, source })
  }
  return all
}

function list(folder: string, below = ''): string[] {
  if (!existsSync(folder)) return []
  return readdirSync(join(folder, below), { withFileTypes: true }).flatMap(e =>
    e.isDirectory() ? list(folder, `${below}${e.name}/`) : below + e.name,
  )
}

/** Rows by path: a module holds one row, or several by name. A row is known by the field `mark`. */
export function named<T>(modules: Record<string, unknown>, folder: string, mark: string): [string, T][] {
  return Object.entries(modules).flatMap(([file, content]) => {
    const path = file.slice(file.indexOf(`/${folder}/`) + folder.length + 2, -'.ts'.length)
    const rows = content as Record<string, T>
    return mark in rows
      ? [[path, rows as T]]
      : Object.entries(rows).map(([name, row]): [string, T] => [`${path}/${name}`, row])
  })
}

function drawn({ w, h, svg, scale }: Required<Drawn>): string {
  const size = `width="${w * scale}" height="${h * scale}" viewBox="0 0 ${w} ${h}"`
  const body = outlined(inlineIcons(svg)).replace(/(?<![.\d])\d+\.\d{3,}/g, digits =>
    String(Number(Number(digits).toFixed(2))),
  )
  return `<svg xmlns="http://www.w3.org/2000/svg" ${size}>${body}</svg>`
}
