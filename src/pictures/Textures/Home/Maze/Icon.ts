import { ink } from '../../../draw/colours'
import { emoji, icon } from '../../../draw/icon'
import { disc, many, path, place } from '../../../draw/svg'
import type { Portrait } from '../../../picture'

// What waits on a stone of the maze, seen as the fight's camera sees the figures beside it.

const METRE = 59 // units
const FOOT = 50 // from the lower edge
const [w, h] = [168, 196]

/** Its shadow lies around its feet, 48 units below the picture's middle. */
const stop = (name: string, shadow: number, yaw = 0): Portrait => ({
  w,
  h,
  svg: `<ellipse cx="${w / 2}" cy="${h - FOOT + 4}" rx="${shadow}" ry="${shadow * 0.62}" fill="${ink}" opacity=".26"/>`,
  portrait: `Home/Stop/${name}`,
  yaw,
  pitch: 38,
  x: 0,
  y: (h / 2 - FOOT) / METRE,
  half: h / 2 / METRE,
  line: 2.6,
})

const arm = 'M0 0C26 -6 46 -24 44 -48C58 -30 56 6 30 20C18 26 4 22 0 0Z'

export default {
  boss: icon(
    disc(32, 34, 30, '#5E1425') +
      disc(32, 31, 30, '#E8452F') +
      disc(32, 31, 24, '#7A1426') +
      place(emoji('ogre'), 11, 9, 0.66),
    124,
    4,
  ),
  energy: stop('Energy', 44),
  key: stop('Key', 44),
  shop: stop('Stall', 62, -26),
  relic: stop('Relic', 52),
  soul: stop('Soul', 60, -20),
  spring: stop('Spring', 64),
  // the way to the next floor: it turns, lying in perspective
  eddy: {
    w: 168,
    h: 168,
    svg:
      disc(84, 84, 80, '#0C5A52', { line: ink, width: 5 }) +
      disc(84, 84, 72, '#128A78') +
      place(
        many(5, i => place(path(arm, i % 2 ? '#6FE6C8' : '#3FC7A8'), 0, 0, 1.18, i * 72)),
        84,
        84,
      ) +
      disc(84, 84, 17, '#E9FFF6') +
      disc(84, 84, 10, '#FFFFFF'),
  },
}
