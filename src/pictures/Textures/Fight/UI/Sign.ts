import { gold, ink } from '../../../draw/colours'
import { emoji, icon } from '../../../draw/icon'
import { box, disc, many, path, plate, stroke } from '../../../draw/svg'

// What opens and closes a fight's offers.

const paw = (fur: string) => ({
  w: 42,
  h: 38,
  svg:
    `<ellipse cx="21" cy="19" rx="18" ry="16" fill="${fur}" stroke="${ink}" stroke-width="4"/>` +
    stroke('M16 26V32M26 26V32', ink, 3),
})
const ground = (tones: readonly string[]) => ({ w: 16, h: 400, scale: 1, svg: box(0, 0, 16, 400, 0, tones) })
const wedge = (i: number): string => {
  const at = (turn: number) =>
    `${(1300 + 1300 * Math.cos(turn)).toFixed(1)} ${(1300 + 1300 * Math.sin(turn)).toFixed(1)}`
  return `M1300 1300L${at((i * Math.PI) / 9)}L${at(((i + 0.5) * Math.PI) / 9)}Z`
}
const lantern = `<ellipse cx="60" cy="67" rx="52" ry="48"`

export default {
  // one letter each; it hangs from its upper edge
  lantern: {
    w: 120,
    h: 176,
    svg:
      stroke('M60 2V20M60 112V130', ink, 8) +
      path('M52 126H68L72 152H48Z', gold, { line: ink, width: 3.5 }) +
      box(37, 12, 46, 16, 6, gold, { line: ink }) +
      box(37, 104, 46, 16, 6, '#D9821A', { line: ink }) +
      `${lantern} fill="#8E1D27" stroke="${ink}" stroke-width="4.500"/>` +
      '<ellipse cx="60" cy="64" rx="49" ry="43" fill="#D92F2A"/><ellipse cx="60" cy="64" rx="31" ry="43" fill="#FF7A5E"/>' +
      stroke('M29 45Q35 31 50 27', '#fff', 6, 0.55),
  },
  // lanterns hang from it
  rope: {
    w: 740,
    h: 80,
    svg:
      stroke('M14 14Q370 78 726 14', ink, 9) +
      stroke('M14 14Q370 78 726 14', gold, 4) +
      disc(14, 14, 11, gold, { line: ink }) +
      disc(726, 14, 11, gold, { line: ink }),
  },
  // what holds on to an edge, in front of it
  hand: {
    w: 52,
    h: 52,
    svg: disc(26, 26, 23, ['#FFDDC2', '#EDB08A'], { line: ink }),
  },
  paw_orange: paw('#FF7A45'),
  paw_brown: paw('#D98A4A'),
  paw_blue: paw('#5E6FE0'),
  paw_white: paw('#FFF6EC'),
  // the panda's stage, and what is played on it
  play: {
    w: 250,
    h: 180,
    svg:
      box(8, 12, 234, 156, 8, '#A8643A', { line: ink, width: 5 }) +
      box(12, 16, 226, 10, 4, '#D98A4E') +
      box(30, 34, 190, 112, 4, '#FFF3CE', { line: ink }) +
      path('M100 56L164 90L100 124Z', '#8E54DE', { line: '#5B2FA0', width: 5 }) +
      [14, 236].map(x => disc(x, 14, 12, gold, { line: ink })).join(''),
  },
  // stamped a little askew: a record, the grand prize
  seal: {
    w: 60,
    h: 54,
    svg:
      box(0, 0, 60, 54, 12, '#FFF4DE') +
      box(3, 3, 54, 48, 10, '#D92F2A') +
      box(8, 8, 44, 38, 6, 'none', { line: '#FFF4DE', width: 2.5 }),
  },
  // seconds to decide: the ring is filled by turns
  clock: {
    w: 256,
    h: 264,
    svg:
      disc(128, 136, 120, '#6E1626', { line: ink, width: 6 }) +
      disc(128, 127, 120, '#C7372F', { line: ink, width: 6 }) +
      disc(128, 127, 100, 'none', { line: '#5E1425', width: 24 }) +
      disc(128, 127, 83, '#FFF4DE', { line: ink, width: 5 }) +
      disc(128, 127, 74, 'none', { line: '#E7C78F', width: 3 }),
  },
  clock_ring: {
    w: 256,
    h: 256,
    svg:
      disc(128, 128, 100, 'none', { line: gold, width: 18 }) +
      disc(128, 128, 104, 'none', { line: '#FFF0A0', width: 5 }),
  },
  // what a trade costs
  broken_heart: icon(emoji('broken-heart'), 40),
  // a slip of paper for a few words
  slip: {
    w: 80,
    h: 96,
    svg:
      plate(2.5, 2.5, 75, 91, 16, '#C98F4E', { line: ink, width: 5 }) + plate(5, 5, 70, 80, 15, ['#FFFBEF', '#F8E6C2']),
  },
  // what follows from what
  arrow: {
    w: 96,
    h: 76,
    svg:
      path('M7 25H49V7L89 38L49 69V51H7Z', '#1FA88E', { line: ink, width: 5 }) +
      path('M13 31H55V19L79 38H13Z', '#6FE0C4'),
  },
  // the grounds and the edges of the band that a single figure stands on
  band_violet: ground(['#3B2468', '#7A4FC0']),
  band_jade: ground(['#0F6B5F', '#2FB89C']),
  band_red: ground(['#E8452F', '#FF9F45']),
  sun: { w: 360, h: 360, scale: 1, svg: disc(180, 180, 180, '#fff') },
  // from behind that figure, to be tinted and cut off at the band's edges
  sunburst: { w: 2600, h: 2600, scale: 0.5, svg: path(many(18, wedge), '#fff') },
  band_edge: {
    w: 16,
    h: 27,
    svg: box(0, 0, 16, 27, 0, ink) + box(0, 3, 16, 21, 0, '#8E1D27') + box(0, 11, 16, 4, 0, '#FFD778'),
  },
}
