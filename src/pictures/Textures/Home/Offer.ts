import { ink } from '../../draw/colours'
import { path } from '../../draw/svg'

const star = (r: number, x: number, y: number) =>
  `M${Array.from({ length: 28 }, (_, i) => {
    const out = i % 2 ? r * 0.84 : r
    const turn = (i * Math.PI) / 14
    return `${(x + out * Math.sin(turn)).toFixed(1)} ${(y - out * Math.cos(turn)).toFixed(1)}`
  }).join('L')}Z`

export default {
  // worth so many times its price
  worth: {
    w: 130,
    h: 134,
    svg:
      path(star(61, 65, 69), '#8A1B26', { line: ink, width: 5 }) +
      path(star(61, 65, 64), '#E8452F', { line: ink, width: 5 }) +
      path(star(52, 65, 64), ['#FFE27A', '#FFB02E']),
  },
}
