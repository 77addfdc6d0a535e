import type { Kinds } from '#engine'
import { notYet } from '../notYet'

export type Kind = keyof Kinds
export type Loaded<K extends Kind> = (asset: Kinds[K] | null) => void
export type Progress = (done: number, total: number, asset?: unknown) => void

/**
 * Loads whatever has a path. Failures are logged and give null. The callback forms answer inside the call when the
 * asset is there already; the promise forms always answer later. Pictures are named by their path everywhere, so
 * what gives a "sprite frame" gives the text to set as a sprite's `frame`.
 */
export class Resources {
  preload(_path: string, _kind: Kind): void {
    notYet()
  }
  get<K extends Kind>(_path: string, _kind: K): Kinds[K] | null {
    return notYet()
  }
  load<K extends Kind>(_path: string, _kind: K, _done: Loaded<K>, _progress?: Progress): void {
    notYet()
  }
  aLoad<K extends Kind>(_path: string, _kind: K, _progress?: Progress): Promise<Kinds[K] | null> {
    return notYet()
  }
  loadDir<K extends Kind>(
    _folder: string,
    _kind: K,
    _done: (assets: Kinds[K][] | null) => void,
    _progress?: Progress,
  ): void {
    notYet()
  }
  aLoadDir<K extends Kind>(_folder: string, _kind: K, _progress?: Progress): Promise<Kinds[K][] | null> {
    return notYet()
  }
  loadBundle(_name: string, _done: (ok: boolean) => void): void {
    notYet()
  }
  aLoadBundle(_name: string): Promise<boolean> {
    return notYet()
  }
  getFromBundle<K extends Kind>(_bundle: string, _path: string, _kind: K): Kinds[K] | null {
    return notYet()
  }
  loadFromBundle<K extends Kind>(
    _path: string,
    _bundle: string,
    _kind: K,
    _done: Loaded<K>,
    _progress?: Progress,
  ): void {
    notYet()
  }
  aLoadFromBundle<K extends Kind>(
    _path: string,
    _bundle: string,
    _kind: K,
    _progress?: Progress,
  ): Promise<Kinds[K] | null> {
    return notYet()
  }
  release(_path: string, _kind: Kind): void {
    notYet()
  }
  releaseBundle(_name: string): void {
    notYet()
  }
  releaseList(_entries: { bundle: string; path: string }[], _batch = 50): Promise<void> {
    return notYet()
  }
  loadRemoteAsset(_url: string, _done: (asset: unknown) => void, _options: { ext?: string } = {}): void {
    notYet()
  }
  aLoadRemoteAsset(_url: string, _options: { ext?: string } = {}): Promise<any> {
    return notYet()
  }
  loadRemoteImage(_url: string, _done: (frame: string | null) => void, _ext = '.png'): void {
    notYet()
  }
  aLoadRemoteImage(_url: string, _ext = '.png'): Promise<string | null> {
    return notYet()
  }
  aLoadRemoteSpriteFrame(_url: string, _ext = '.png'): Promise<string | null> {
    return notYet()
  }
  aLoadSpriteFrame(_path: string): Promise<string | null> {
    return notYet()
  }
  getSpriteFrame(_atlas: string, _frame: string, _done: (frame: string | null) => void): void {
    notYet()
  }
  fallbackGet<K extends Kind>(_path: string, _kind: K): Kinds[K] | null {
    return notYet()
  }
  fallbackALoad<K extends Kind>(_path: string, _kind: K, _progress?: Progress): Promise<Kinds[K] | null> {
    return notYet()
  }
  preloadAudio(_path: string, _done?: (ok: boolean) => void): void {
    notYet()
  }
}
