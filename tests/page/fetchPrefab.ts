import { assets, type Prefab } from '#engine'
import { entityBundle } from '#framework/assets/entityBundle'

/** A prefab by the path that tables and code use: fighters lie in bundles of their own. */
export function fetchPrefab(path: string): Promise<Prefab> {
  const fighter = entityBundle(path)
  const at = fighter ? `@${fighter.bundle}/${fighter.name}` : path
  return new Promise((done, fail) => {
    assets.load('prefab', at, (prefab, error) =>
      prefab ? done(prefab) : fail(new Error(`no prefab ${path}: ${error?.message}`)),
    )
  })
}
