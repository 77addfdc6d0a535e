import { ink } from '../../draw/colours'
import { bare, emoji, icon } from '../../draw/icon'
import { path, place, stroke } from '../../draw/svg'
import * as things from '../../draw/things'

// What buttons, tabs and marks show.

const costDrop =
  path('M27 4C38 18 50 27 50 38a23 18 0 0 1-46 0C4 27 16 18 27 4z', '#2D8FE0', { line: ink }) +
  stroke('M12 36a12 10 0 0 0 7 10', '#BCEBFF', 4.5)

export default {
  film: icon(things.film, 48, 2),
  lock: icon(things.lock, 64, 2.5),
  up: icon(things.up, 48, 2.5),
  star: icon(things.star, 48, 2),
  no_star: icon(things.noStar, 48, 2),
  drop: icon(things.drop, 56, 3),
  // behind a hero's cost
  cost: { w: 54, h: 58, svg: costDrop },
  cloud: icon(place(things.cloud, 4, 4, 0.94), 110, 3),
  // white marks
  plus: bare(things.plus),
  cross: icon(things.cross, 64, 2.5),
  left: bare(things.left),
  right: bare(things.right),
  back: bare(things.left.replaceAll('#fff', '#7A4A3A')),
  pause: icon(things.pause, 64, 2.5),
  fast: icon(things.fast, 64, 2.5),
  info: bare(things.info),
  share: bare(things.share),
  menu: icon(things.menu, 64, 2.5),
  // tabs of the home screen
  tab_activity: icon(emoji('performing-arts'), 88),
  tab_hero: icon(emoji('crossed-swords'), 88),
  tab_chapter: icon(things.gate, 88),
  tab_advisor: icon(emoji('folding-hand-fan'), 88),
  tab_pet: icon(things.paw, 88),
  tab_shop: icon(things.stall, 88),
}
