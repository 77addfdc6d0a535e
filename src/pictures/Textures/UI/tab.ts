import { buttons } from '../../draw/colours'
import { solid } from '../../draw/solid'

/** The bar behind a page's sub-tabs, in the page's dark tone. */
const bar = (face: readonly [string, string], lip: string) => ({
  w: 80,
  h: 84,
  svg: solid(80, 84, { face, lip }, { round: 26, lip: 7, line: 5 }),
})

export default {
  // on a bar of their own; the others are bare words
  chosen: { w: 62, h: 62, svg: solid(62, 62, buttons.gold, { round: 19, lip: 7, shine: 14 }) },
  bar_red: bar(['#9E2430', '#7E1B28'], '#5E1425'),
  bar_blue: bar(['#2F3E8C', '#24306F'], '#141B4A'),
  bar_violet: bar(['#5B35A0', '#43267E'], '#2A1456'),
  // small numbers in a row: formation groups
  group_on: { w: 50, h: 50, svg: solid(50, 50, buttons.gold, { round: 15, lip: 5 }) },
  group_off: {
    w: 50,
    h: 50,
    svg: solid(50, 50, { face: ['#3F8F93', '#2A6F76'], lip: '#0F4F57' }, { round: 15, lip: 5 }),
  },
}
