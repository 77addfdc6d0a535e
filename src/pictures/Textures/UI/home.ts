import { gilt, gold, ink, night } from '../../draw/colours'
import { solid } from '../../draw/solid'
import { box, disc, path, stroke } from '../../draw/svg'

// The frame that all pages of the home screen share. Both bars are stretched sideways.

const W = 260
/** The lower edge of the top bar: it hangs a little between the corners. */
const edge = (y: number) =>
  `V${y}Q${W - 20} ${y} ${W - 28} ${y + 8}Q${W - 38} ${y + 18} ${W - 56} ${y + 18}H56Q38 ${y + 18} 28 ${y + 8}Q20 ${y} 0 ${y}`
const line = (y: number) =>
  `M0 ${y}Q20 ${y} 28 ${y + 8}Q38 ${y + 18} 56 ${y + 18}H${W - 56}Q${W - 38} ${y + 18} ${W - 28} ${y + 8}Q${W - 20} ${y} ${W} ${y}`

const chosen = (out: number, top: number) =>
  `M${8 + out} 146V${30 + top}Q${8 + out} ${8 + top} ${30 + out} ${8 + top}H${108 - out}Q${130 - out} ${8 + top} ${130 - out} ${30 + top}V146Z`

export default {
  top: {
    w: W,
    h: 106,
    svg:
      path(`M0 0H${W}${edge(84)}Z`, '#7E1B28') +
      path(`M0 0H${W}${edge(76)}Z`, '#C7372F') +
      stroke(line(66), gilt, 3) +
      stroke(line(84), ink, 5),
  },
  bottom: {
    w: 40,
    h: 124,
    svg:
      box(0, 12, 40, 112, 0, '#7E1B28') +
      box(0, 12, 40, 9, 0, '#E4574A') +
      box(0, 21, 40, 103, 0, '#B8302D') +
      box(0, 27, 40, 3, 0, gilt) +
      box(0, 7.5, 40, 5, 0, ink),
  },
  tab_line: { w: 4, h: 76, svg: box(0, 0, 4, 76, 2, '#8E1D27') },
  // something new waits behind it
  tab_new: {
    w: 118,
    h: 98,
    svg: box(2, 2, 114, 94, 20, '#FFB93A', { opacity: 0.3 }) + box(2, 2, 114, 94, 20, 'none', { line: gilt }),
  },
  tab: {
    w: 138,
    h: 146,
    svg:
      path(chosen(0, 0), gold, { line: ink, width: 5 }) +
      path(chosen(5, 5), '#FFE08A') +
      box(13, 60, 112, 90, 0, '#FFCB4F'),
  },
  level: {
    w: 76,
    h: 80,
    svg:
      path('M38 4L70 19V49Q70 66 38 76Q6 66 6 49V19Z', '#D9821A', { line: ink, width: 4.5 }) +
      path('M38 11L64 23V48Q64 60 38 68Q12 60 12 48V23Z', gold) +
      path('M38 11L64 23V35H12V23Z', '#FFE48A'),
  },
  // pulls the menu out of the left edge
  pull: {
    w: 96,
    h: 112,
    svg:
      box(2.5, 2.5, 91, 107, 26, '#0F6B5F', { line: ink, width: 5 }) +
      box(5, 5, 86, 93, 23, ['#4FD3B4', '#1FA88E']) +
      box(10, 10, 75, 26, 13, '#fff', { opacity: 0.34 }),
  },
  // round buttons beside the stage
  side: {
    w: 80,
    h: 82,
    svg:
      disc(40, 42, 37.5, '#C98F4E', { line: ink }) +
      disc(40, 38.5, 34.5, '#FFF4DE') +
      disc(40, 38.5, 28, 'none', { line: '#E7C78F', width: 3 }),
  },
  plus: {
    w: 36,
    h: 36,
    svg:
      solid(36, 36, { face: ['#4FD3B4', '#1FA88E'], lip: '#0F6B5F' }, { round: 11, lip: 3, line: 3.5 }) +
      path('M16 9h4v7h7v4h-7v7h-4v-7H9v-4h7z', '#fff'),
  },
  // a player's face
  avatar: {
    w: 76,
    h: 76,
    svg: box(2.5, 2.5, 71, 71, 17, night, { line: ink, width: 5 }) + box(5, 5, 66, 66, 14, ['#FFE9C9', '#FFC46B']),
  },
}
