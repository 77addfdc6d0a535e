import { gilt, ink } from '../../draw/colours'
import { box, path, place, stroke } from '../../draw/svg'

// A letter half out of its envelope: paper, and the front that it is stuck into.

const W = 660

const FRONT = 300
const pocket = (top: number) =>
  `M2.5 ${22 + top}Q2.5 ${-6 + top} 34 ${8 + top}L${W / 2 - 40} ${112 + top}Q${W / 2} ${134 + top} ${W / 2 + 40} ${112 + top}L${W - 34} ${8 + top}Q${W - 2.5} ${-6 + top} ${W - 2.5} ${22 + top}V${FRONT - 32}Q${W - 2.5} ${FRONT - 2.5} ${W - 32} ${FRONT - 2.5}H32Q2.5 ${FRONT - 2.5} 2.5 ${FRONT - 32}Z`

const cloud = stroke('M0 0a15 15 0 1 1 22 7M36 4a11 11 0 1 1 16 5', gilt, 5, 0.55)

export default {
  // it is stretched
  paper: {
    w: 100,
    h: 100,
    svg:
      box(2.5, 2.5, 95, 95, 16, ['#FFFDF4', '#FBEACB'], { line: ink, width: 5 }) +
      box(13, 13, 74, 74, 9, 'none', { line: '#E7C78F', width: 3 }),
  },
  front: {
    w: W,
    h: FRONT,
    svg:
      path(pocket(0), '#8E1D27', { line: ink, width: 5 }) +
      path(
        pocket(0).replace(
          /V268.*$/,
          `V${FRONT - 42}Q${W - 2.5} ${FRONT - 14} ${W - 32} ${FRONT - 14}H32Q2.5 ${FRONT - 14} 2.5 ${FRONT - 42}Z`,
        ),
        ['#E4574A', '#C7372F'],
      ) +
      stroke(`M20 38L${W / 2 - 40} 134Q${W / 2} 154 ${W / 2 + 40} 134L${W - 20} 38`, gilt, 5) +
      place(cloud, 54, 222, 1.4) +
      place(cloud, W - 130, 222, 1.4),
  },
}
