import { ink, petGrades } from '../../../draw/colours'
import { disc } from '../../../draw/svg'

export default {
  // round, behind a pet's head, by its grade from 1 on
  ...Object.fromEntries(
    petGrades
      .slice(1)
      .map(({ face }, i) => [
        `pet_icon_bg_${i + 1}`,
        { w: 64, h: 64, svg: disc(32, 32, 32, ink) + disc(32, 32, 28, face[0]) + disc(32, 32, 23, '#FFF4DE') },
      ]),
  ),
  // over one that rests
  rest: { w: 64, h: 64, svg: disc(32, 32, 32, '#2A1B3A', { opacity: 0.5 }) },
  // around one that helps; white, to be tinted
  glow: {
    w: 96,
    h: 96,
    svg:
      disc(48, 48, 42, 'none', { line: '#fff', width: 12, opacity: 0.4 }) +
      disc(48, 48, 38, 'none', { line: '#fff', width: 6 }),
  },
}
