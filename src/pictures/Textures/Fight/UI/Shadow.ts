import { heroes, skins } from '../../../draw/heroes'
import { figure } from '../../../draw/portrait'
import type { Portrait } from '../../../picture'

/** A whole hero as he stands on the field, by his id and skin: shows where a dragged card will put him. */
const standing = (name: string): Portrait => ({
  w: 130,
  h: 150,
  portrait: figure(name),
  clip: 'Idle',
  time: 0.2,
  yaw: 180,
  pitch: 45,
  x: 0,
  y: 0.62,
  half: 1.05,
})

export default Object.fromEntries(
  heroes.flatMap((name, i) => {
    const shadow = `hero_shadow_${String(i + 1).padStart(2, '0')}`
    const red = `${name}Red`
    return [[shadow, standing(name)], ...(skins.includes(red) ? [[`${shadow}_red`, standing(red)]] : [])]
  }),
)
