// Every fighter's prefab lies in a bundle of its own, so that a fight loads only those that take part.

const FOLDER = 'Fight/Entity/'
const PET_FIGHT = '_PetFight'
const SHARED: Record<string, string> = {
  Dan: 'DanMo',
  SunWuKongClone: 'SunWuKong',
  SunWuKongRedClone: 'SunWuKongRed',
}

/** Bundle and name in it of a fighter's path; null for every other path. */
export function entityBundle(path: string): { bundle: string; name: string } | null {
  if (!path.startsWith(FOLDER)) return null
  const name = path.slice(FOLDER.length)
  const stem = name.endsWith(PET_FIGHT) ? name.slice(0, -PET_FIGHT.length) : (SHARED[name] ?? name)
  return { bundle: `bd_${stem.toLowerCase()}`, name }
}

/** Under which name the pools keep nodes of this path. */
export function getRealAssetName(path: string): string {
  const entity = entityBundle(path)
  return entity ? `${entity.bundle}/${entity.name}` : path
}
