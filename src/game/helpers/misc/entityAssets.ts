// Prefabs by path. Fighters lie in bundles of their own: whoever asks need not know which.
import type { Node } from '#engine'
import { entityBundle, getRealAssetName } from '#framework/assets/entityBundle'
import type { Taken } from '#framework/assets/Pool'
import type { Kind, Progress } from '#framework/assets/Resources'
import { kv } from '#framework/kv'

export { getRealAssetName }
export const isModel = (path: string): boolean => entityBundle(path) !== null

/** Null when there is none, or the pool may not grow and is not forced to. */
export function get(path: string, done: Taken, force = false): void {
  const entity = entityBundle(path)
  if (entity) kv.pool.getFromBundle(entity.name, entity.bundle, done, force)
  else kv.pool.get(path, done, force)
}

export function aGet(path: string): Promise<Node | null> {
  return new Promise(resolve => get(path, resolve))
}

export function aLoad<K extends Kind>(path: string, kind: K, progress?: Progress) {
  const entity = entityBundle(path)
  return entity
    ? kv.res.aLoadFromBundle(entity.name, entity.bundle, kind, progress)
    : kv.res.aLoad(path, kind, progress)
}

export function warm(path: string, count = 1, done?: (ok: boolean) => void, nonExpand = false): void {
  const entity = entityBundle(path)
  if (entity) kv.pool.warmFromBundle(entity.name, entity.bundle, count, done, nonExpand)
  else kv.pool.warm(path, count, done, nonExpand)
}

/** Pools and bundles are cleared as a whole. */
export function release(_path: string): void {}
