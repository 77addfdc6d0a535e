// Which prefabs there are, and what a fight has ready of them. One that is missing would keep the fight from loading,
// so the lists follow the files: an effect is made ready from the day on which it is drawn.
import type { Row } from './columns'

type Preload = NonNullable<Row<'model'>['preload']>

/** Paths as `load` takes them: a folder "@bundle" is no part of them. */
export const prefabs = Object.keys(import.meta.glob('../src/prefabs/**/*.tsx')).map(file =>
  file.slice('../src/prefabs/'.length, -'.tsx'.length).replace(/@[^/]+\//g, ''),
)

const within = (folder: string) => {
  const start = `${folder}/`.toLowerCase() // folders and figures differ in their capitals
  return prefabs.filter(path => path.toLowerCase().startsWith(start))
}
const often = /Bullet|Slash$|Hit$|Dead$/

/** A figure, its clones and the effects in its folder. `calm`: without those of its skills, for the idle fight. */
export function preloadOf(prefab: string, effects: string, calm = false): Preload {
  const shown = within(`Fight/Effects/${effects}`).filter(path => !calm || often.test(path))
  return [
    ...prefabs.filter(path => path === prefab).map(name => ({ name, count: 1 })),
    ...prefabs.filter(path => path === `${prefab}Clone` && !calm).map(name => ({ name, count: 2 })),
    ...shown.map(name => ({ name, count: often.test(name) ? 3 : 1 })),
  ]
}

/** What every fight may show. */
export const commonPreload = (): Preload => [
  ...['Fight/Effects/Common', 'Fight/Effects/Buff']
    .flatMap(within)
    .map(name => ({ name, count: often.test(name) ? 8 : 2 })),
  ...prefabs.filter(path => path === 'Fight/Props/Coin').map(name => ({ name, count: 12 })),
]

/** Some effects by their names. */
export const preloadNamed = (names: string[]): Preload =>
  names.filter(name => prefabs.includes(name)).map(name => ({ name, count: 2 }))
