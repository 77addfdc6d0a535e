import { gold, ink, night } from '../../draw/colours'
import { box, type Fill, stroke } from '../../draw/svg'
import type { Drawn } from '../../picture'

const pill = (fill: Fill, line = 3.5): Drawn => ({
  w: 56,
  h: 50,
  svg: box(line / 2, line / 2, 56 - line, 50 - line, 25, fill, { line: ink, width: line }),
})

export default {
  night: pill(night), // counters and times
  toast: {
    w: 90,
    h: 54,
    svg: box(0, 0, 90, 54, 27, night, { opacity: 0.92 }) + stroke('M30 27H18M60 27H72', gold, 5),
  },
  // short words beside something: new, VIP
  red: pill(['#F2614A', '#CF3228']),
  violet: pill(['#BF8BFF', '#8E54DE']),
  // counters on the lacquered top bar
  lacquer: {
    w: 56,
    h: 46,
    svg:
      pill('#5E1425').svg.replace('height="46.5"', 'height="42.5"') +
      box(6, 5, 44, 13, 6.5, '#3E0C1B', { opacity: 0.5 }),
  },
}
