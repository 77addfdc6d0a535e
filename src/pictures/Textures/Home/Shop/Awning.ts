import { ink } from '../../../draw/colours'
import { many, path, stroke } from '../../../draw/svg'

// Over the shop front, as wide as the largest screen sees it: stripes with round ends.

const STRIPE = 75
const COUNT = 18
const H = 84

const end = `a${STRIPE / 2} 22 0 0 1 -${STRIPE} 0`
const stripe = (i: number) => {
  const [face, fold] = i % 2 ? ['#FFF6E2', '#EBD3A6'] : ['#E8503A', '#B8302D']
  const piece = (top: number) => `M${i * STRIPE} ${top}h${STRIPE}V${H - 28}${end}Z`
  return path(piece(0), face!) + path(piece(H - 38), fold!)
}

export default {
  w: COUNT * STRIPE,
  h: H,
  svg: many(COUNT, stripe) + stroke(`M0 ${H - 28}${`a${STRIPE / 2} 22 0 0 0 ${STRIPE} 0`.repeat(COUNT)}`, ink, 5),
}
