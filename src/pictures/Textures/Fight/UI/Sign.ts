import { gold, ink } from '../../../draw/colours'
import { box, disc, path, stroke } from '../../../draw/svg'

// What opens and closes a fight's offers.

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
  // what follows from what
  arrow: {
    w: 96,
    h: 76,
    svg:
      path('M7 25H49V7L89 38L49 69V51H7Z', '#1FA88E', { line: ink, width: 5 }) +
      path('M13 31H55V19L79 38H13Z', '#6FE0C4'),
  },
  // the ground and the edges of the band that a single figure stands on
  band: { w: 16, h: 16, svg: '<rect width="16" height="16" fill="#fff"/>' },
  band_edge: {
    w: 16,
    h: 27,
    svg: box(0, 0, 16, 27, 0, ink) + box(0, 3, 16, 21, 0, '#8E1D27') + box(0, 11, 16, 4, 0, '#FFD778'),
  },
}
