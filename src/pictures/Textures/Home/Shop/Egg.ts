import type { Portrait } from '../../../picture'

/** An egg in its nest: 0 the ordinary one, 1 to 4 those of the four kinds in turn. */
const nest = (name: string): Portrait => ({
  w: 280,
  h: 220,
  portrait: `Home/Scene/Nest/${name}`,
  yaw: -8,
  pitch: 2,
  x: 0,
  y: 0.76,
  half: 0.94,
  line: 3,
})

export default Object.fromEntries(['Plain', 'Sun', 'Water', 'Leaf', 'Moon'].map((name, i) => [i, nest(name)]))
