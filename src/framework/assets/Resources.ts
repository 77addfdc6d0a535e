import { assets, type Kinds, make } from '#engine'
import { kv } from '#framework/kv'
import { AtlasContainer } from '../display/AtlasContainer'

export type Kind = keyof Kinds
/** An asset by kind and path. */
export interface AssetRef {
  kind: Kind
  path: string
}
export type Loaded<K extends Kind> = (asset: Kinds[K] | null) => void
export type Progress = (done: number, total: number, asset?: unknown) => void

const REMOTE_KINDS: Record<string, Kind> = {
  '.png': 'frame',
  '.jpg': 'frame',
  '.jpeg': 'frame',
  '.webp': 'frame',
  '.mp3': 'sound',
  '.json': 'json',
  '.txt': 'text',
}

/**
 * Loads whatever has a path. Failures are logged and give null. The callback forms answer inside the call when the
 * asset is there already; the promise forms always answer later. Pictures are named by their path everywhere, so
 * what gives a "sprite frame" gives the text to set as a sprite's `frame`.
 */
export class Resources {
  private readonly _loadedAtlas = new Map<string, AtlasContainer>()
  private readonly homes = new Map<string, string>()

  preload(path: string, kind: Kind = 'prefab'): void {
    assets.load(kind, path, () => {})
  }

  get<K extends Kind>(path: string, kind: K): Kinds[K] | null {
    return assets.get(kind, path)
  }

  exists(path: string, kind: Kind): boolean {
    return assets.list(kind, '').includes(path.replace(/^\//, ''))
  }

  load<K extends Kind>(path: string, kind: K, done: Loaded<K>, progress?: Progress): void {
    if (path) {
      loadWith('load asset failed', path, kind, done, progress)
      return
    }
    kv.error('bad path when load res')
    done(null)
  }

  aLoad<K extends Kind>(path: string, kind: K, progress?: Progress): Promise<Kinds[K] | null> {
    return new Promise(resolve => this.load(path, kind, resolve, progress))
  }

  /** All of a kind below a folder; null when one of them can't be loaded. */
  loadDir<K extends Kind>(folder: string, kind: K, done: (all: Kinds[K][] | null) => void, progress?: Progress): void {
    const paths = assets.list(kind, folder)
    const all: Kinds[K][] = []
    let left = paths.length
    if (!left) done(all)
    paths.forEach((path, i) => {
      loadWith('load asset dir failed', path, kind, asset => {
        if (asset) all[i] = asset
        left--
        progress?.(paths.length - left, paths.length, asset)
        if (!left) done(Object.keys(all).length === paths.length ? all : null)
      })
    })
  }

  aLoadDir<K extends Kind>(folder: string, kind: K, progress?: Progress): Promise<Kinds[K][] | null> {
    return new Promise(resolve => this.loadDir(folder, kind, resolve, progress))
  }

  // ── bundles ──

  loadBundle(name: string, done: (ok: boolean) => void): void {
    assets.open(name, (ok, error) => {
      if (!ok) kv.error('load bundle failed', name, error?.message, error?.stack)
      done(ok)
    })
  }

  aLoadBundle(name: string): Promise<boolean> {
    return new Promise(resolve => this.loadBundle(name, resolve))
  }

  getFromBundle<K extends Kind>(bundle: string, path: string, kind: K): Kinds[K] | null {
    return assets.isOpen(bundle) ? assets.get(kind, inBundle(bundle, path)) : null
  }

  /** Opens the bundle first when needed. */
  loadFromBundle<K extends Kind>(path: string, bundle: string, kind: K, done: Loaded<K>, progress?: Progress): void {
    loadWith('load bundle asset failed', inBundle(bundle, path), kind, done, progress)
  }

  aLoadFromBundle<K extends Kind>(
    path: string,
    bundle: string,
    kind: K,
    progress?: Progress,
  ): Promise<Kinds[K] | null> {
    return new Promise(resolve => this.loadFromBundle(path, bundle, kind, resolve, progress))
  }

  // ── letting go ──

  release(path: string, kind: Kind): void {
    assets.free(kind, path)
  }

  releaseAsset({ kind, path }: AssetRef): void {
    assets.free(kind, path)
  }

  releaseBundle(name: string): void {
    if (assets.isOpen(name)) assets.close(name)
  }

  /** Goes on in the next frame after each batch, so that none takes long. */
  async releaseList(entries: { bundle: string; path: string; kind?: Kind }[], batch = 50): Promise<void> {
    let count = 0
    for (const { bundle, path, kind = 'prefab' } of entries) {
      count++
      if (!assets.isOpen(bundle)) continue
      assets.free(kind, inBundle(bundle, path))
      if (count < batch) continue
      count = 0
      await kv.util.delay(0.001)
    }
  }

  // ── from elsewhere ──

  /** What it is follows from `ext`; without one it comes as bytes. */
  loadRemoteAsset(url: string, done: (asset: any) => void, options: { ext?: string } = {}): void {
    assets.load(REMOTE_KINDS[options.ext ?? ''] ?? 'bytes', url, (asset, error) => {
      if (!asset) kv.log('load remote asset failed', url, options, error?.message, error?.stack)
      done(asset)
    })
  }

  aLoadRemoteAsset(url: string, options?: { ext?: string }): Promise<any> {
    return new Promise(resolve => this.loadRemoteAsset(url, resolve, options))
  }

  loadRemoteImage(url: string, done: (frame: string | null) => void, ext = '.png'): void {
    this.loadRemoteAsset(url, image => done(image && url), { ext })
  }

  aLoadRemoteImage(url: string, ext?: string): Promise<string | null> {
    return new Promise(resolve => this.loadRemoteImage(url, resolve, ext))
  }

  aLoadRemoteSpriteFrame(url: string, ext?: string): Promise<string | null> {
    return this.aLoadRemoteImage(url, ext)
  }

  async aLoadSpriteFrame(path: string): Promise<string | null> {
    return (await this.aLoad(path, 'frame')) && path
  }

  /** A picture out of the atlas prefab "Atlas/NAME". */
  getSpriteFrame(atlas: string, frame: string, done: (frame: string | null) => void): void {
    const known = this._loadedAtlas.get(atlas)
    if (known) {
      known.getSpriteFrame(frame, done)
      return
    }
    this.load(`Atlas/${atlas}`, 'prefab', prefab => {
      const container = prefab && make(prefab).get(AtlasContainer)
      if (!container) {
        done(null)
        return
      }
      this._loadedAtlas.set(atlas, container)
      container.getSpriteFrame(frame, done)
    })
  }

  // ── what may lie in the start-up bundle or elsewhere ──

  fallbackGet<K extends Kind>(path: string, kind: K): Kinds[K] | null {
    return assets.isOpen(kv.config.initBundle) ? assets.get(kind, this.homeOf(path, kind)) : null
  }

  async fallbackALoad<K extends Kind>(path: string, kind: K, progress?: Progress): Promise<Kinds[K] | null> {
    const home = this.homeOf(path, kind)
    const asset = await this.aLoad(home, kind, progress)
    return asset || home === path ? asset : this.aLoad(path, kind, progress)
  }

  preloadAudio(path: string, done?: (loaded: boolean) => void): void {
    if (!this.fallbackGet(path, 'sound')) this.preload(this.homeOf(path, 'sound'), 'sound')
    done?.(false)
  }

  /** Its path in the start-up bundle when that has it, else as it is. */
  homeOf(path: string, kind: Kind): string {
    const key = `${kind} ${path}`
    let home = this.homes.get(key)
    if (home === undefined) {
      const there = inBundle(kv.config.initBundle, path)
      home = assets.list(kind, inBundle(kv.config.initBundle, '')).includes(there) ? there : path
      this.homes.set(key, home)
    }
    return home
  }
}

const inBundle = (bundle: string, path: string) => `@${bundle}/${path}`

function loadWith<K extends Kind>(failure: string, path: string, kind: K, done: Loaded<K>, progress?: Progress): void {
  const present = assets.get(kind, path)
  if (present) progress?.(1, 1, present)
  assets.load(
    kind,
    path,
    (asset, error) => {
      if (!asset) kv.error(failure, path, error?.message, error?.stack)
      done(asset)
    },
    progress,
  )
}
