import { attempt, outside } from './host.ts'
import { NodeData } from './jsx-runtime.ts'
import type { Prefab } from './prefab.ts'

export interface Kinds {
  prefab: Prefab
  frame: { w: number; h: number }
  sound: { length: number; url: string }
  json: unknown
  text: string
  bytes: Uint8Array
}
type Loader = () => Promise<unknown>
type Progress = (done: number, total: number) => void

/** A file that can be loaded; sizes are in units, lengths in seconds. */
export interface FileEntry {
  kind: Exclude<keyof Kinds, 'prefab'>
  url: string
  w?: number
  h?: number
  length?: number
}

const files = new Map<string, FileEntry>() // by kind and path
const prefabs = new Map<string, Loader>()
const code = new Map<string, Loader>()
const open = new Set<string>() // bundles
const opening = new Map<string, Promise<void>>()
const loaded = new Map<string, unknown>() // by kind and path
/** What is under way, with those who wait for it. */
const loads = new Map<string, Load>()
interface Load {
  done: ((asset: any, error?: Error) => void)[]
  progress: Progress[]
}

/** Called by src/files.ts alone: what there is to load. */
export function provide(all: {
  prefabs: Record<string, Loader>
  code: Record<string, Loader>
  files: Record<string, FileEntry>
}): void {
  for (const [file, load] of Object.entries(all.prefabs))
    prefabs.set(pathOf(file.slice('./prefabs/'.length, -'.tsx'.length)), load)
  for (const [name, load] of Object.entries(all.code)) code.set(name, load)
  // where one path serves two kinds, the key ends in ':' and the kind
  for (const [key, file] of Object.entries(all.files))
    files.set(`${file.kind} ${pathOf(key.replace(/:\w+$/, ''))}`, file)
}

/** How an asset is known inside: paths count from the innermost bundle, an address stays as it is. */
function pathOf(path: string): string {
  if (isAddress(path)) return path
  return path.replace(/^.*\/(?=@)|^\//, '').replace(/\/spriteFrame$/, '')
}
const isAddress = (path: string) => /^[a-z-]+:/.test(path)
const bundleOf = (path: string) => (path.startsWith('@') ? path.slice(1, path.indexOf('/')) : '')

export const assets = {
  /** Only what is loaded. */
  get<K extends keyof Kinds>(kind: K, path: string): Kinds[K] | null {
    return (loaded.get(`${kind} ${pathOf(path)}`) as Kinds[K]) ?? null
  },

  /** `done` runs inside the call when it is loaded already, else between two frames, and exactly once. */
  load<K extends keyof Kinds>(
    kind: K,
    path: string,
    done: (asset: Kinds[K] | null, error?: Error) => void,
    progress?: Progress,
  ): void {
    const at = pathOf(path)
    const key = `${kind} ${at}`
    if (loaded.has(key)) {
      const asset = loaded.get(key) as Kinds[K]
      attempt(() => done(asset))
      return
    }
    let load = loads.get(key)
    if (!load) {
      load = { done: [], progress: [] }
      loads.set(key, load)
      void begin(kind, at, key, load)
    }
    load.done.push(done)
    if (progress) load.progress.push(progress)
  },

  /** All paths of that kind below a folder. */
  list(kind: keyof Kinds, folder: string): string[] {
    const below = folder ? `${pathOf(folder).replace(/\/$/, '')}/` : ''
    const paths = kind === 'prefab' ? [...prefabs.keys()] : [...files.keys()].filter(k => k.startsWith(`${kind} `))
    const start = kind === 'prefab' ? 0 : kind.length + 1
    return paths.map(p => p.slice(start)).filter(p => p.startsWith(below))
  },

  /** The next load fetches it anew, also from an address. */
  free(kind: keyof Kinds, path: string): void {
    const at = pathOf(path)
    if (loaded.delete(`${kind} ${at}`) && kind !== 'prefab') outside.forget(addressOf(kind, at)!)
  },

  /** Makes a bundle's assets and code available. `done` runs inside the call when it is open. */
  open(bundle: string, done: (ok: boolean, error?: Error) => void): void {
    if (open.has(bundle)) attempt(() => done(true))
    else
      openBundle(bundle).then(
        () => attempt(() => done(true)),
        e => attempt(() => done(false, e)),
      )
  },
  /** Frees all that came from it. */
  close(bundle: string): void {
    open.delete(bundle)
    for (const key of [...loaded.keys()]) {
      const [kind, path] = key.split(/ (.*)/) as [keyof Kinds, string]
      if (bundleOf(path) === bundle) assets.free(kind, path)
    }
  },
  isOpen: (bundle: string): boolean => open.has(bundle),
}

/** Where a file lies; undefined for a path that nobody knows. */
function addressOf(kind: keyof Kinds, path: string): string | undefined {
  return isAddress(path) ? path : files.get(`${kind} ${path}`)?.url
}

let imports = 0
/** How many scripts are on their way. */
export const importing = (): number => imports
/** Fetches a script of the game: `await script(() => import('./Place'))`. A test's clock waits for it. */
export async function script<T>(load: () => Promise<T>): Promise<T> {
  imports++
  try {
    return await load()
  } finally {
    imports--
  }
}

/** As if the page had just been opened. */
export function forgetAll(): void {
  for (const kept of [loaded, loads, opening, open]) kept.clear()
}

function openBundle(bundle: string): Promise<void> {
  let work = opening.get(bundle)
  if (!work) {
    work = (async () => {
      const start = `@${bundle}/`
      const known = code.has(bundle) || [...prefabs.keys(), ...files.keys()].some(k => k.includes(start))
      if (!known) throw new Error(`there is no bundle ${bundle}`)
      await outside.gate?.(`@${bundle}`)
      const load = code.get(bundle)
      if (load) await script(load)
      open.add(bundle)
    })().finally(() => opening.delete(bundle))
    opening.set(bundle, work)
  }
  return work
}

async function begin(kind: keyof Kinds, path: string, key: string, load: Load): Promise<void> {
  let asset: unknown = null
  let error: Error | undefined
  const tell: Progress = (done, total) => {
    for (const fn of load.progress) attempt(() => fn(done, total))
  }
  try {
    const bundle = bundleOf(path)
    if (bundle && !open.has(bundle)) await openBundle(bundle)
    await outside.gate?.(path)
    asset = kind === 'prefab' ? await loadPrefab(path, tell) : await loadFile(kind, path)
    if (!bundle || open.has(bundle)) loaded.set(key, asset)
  } catch (e) {
    error = e instanceof Error ? e : new Error(String(e))
  }
  if (loads.get(key) === load) loads.delete(key)
  for (const fn of load.done) attempt(() => fn(asset, error))
}

async function loadFile(kind: FileEntry['kind'], path: string): Promise<unknown> {
  const url = addressOf(kind, path)
  if (url === undefined) throw new Error(`there is no ${kind} ${path}`)
  const asset = await outside.fetch(kind, url)
  const { w, h, length } = files.get(`${kind} ${path}`) ?? {}
  if (w !== undefined) Object.assign(asset as object, { w, h })
  if (length !== undefined) Object.assign(asset as object, { length })
  return asset
}

/** A prefab is there when the pictures and sounds are that its settings name. A missing one doesn't hold it back. */
async function loadPrefab(path: string, progress: Progress): Promise<Prefab> {
  const load = prefabs.get(path)
  if (!load) throw new Error(`there is no prefab ${path}`)
  const { default: prefab } = (await script(load)) as { default: Prefab }
  prefab.path ||= path
  const needs = [...filesOf(prefab)]
  let count = 1
  progress(count, needs.length + 1)
  await Promise.all(
    needs.map(async key => {
      const [kind, file] = key.split(/ (.*)/) as [FileEntry['kind'], string]
      await new Promise<void>(resolve => assets.load(kind, file, () => resolve()))
      progress(++count, needs.length + 1)
    }),
  )
  return prefab
}

/** Any text in its settings that is the path of a picture or sound. */
function filesOf(value: unknown, found = new Set<string>()): Set<string> {
  if (typeof value === 'string') {
    const path = pathOf(value)
    for (const kind of ['frame', 'sound']) if (files.has(`${kind} ${path}`)) found.add(`${kind} ${path}`)
  } else if (value instanceof NodeData) {
    for (const part of value.parts) filesOf(part.props, found)
    for (const child of value.children) filesOf(child, found)
  } else if (typeof value === 'object' && value !== null && !ArrayBuffer.isView(value)) {
    for (const inner of Object.values(value)) filesOf(inner, found)
  }
  return found
}
