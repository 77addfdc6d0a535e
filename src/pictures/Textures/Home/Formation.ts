import { solid } from '../../draw/solid'
import { disc, plate } from '../../draw/svg'

export default {
  // around the chosen soul
  ring: { w: 72, h: 72, svg: disc(36, 36, 32, 'none', { line: '#FFB52E', width: 6 }) },
  // the plank that carries the formation, while a place is to be chosen
  lit: {
    w: 100,
    h: 100,
    svg:
      solid(100, 100, { face: ['#FFB65C', '#E8793A'], lip: '#8F3F10' }, { round: 26, lip: 8, line: 5 }) +
      plate(14.5, 13.5, 71, 67, 14, 'none', { line: '#FFF0A8', width: 4 }),
  },
}
