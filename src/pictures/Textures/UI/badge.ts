import { ink } from '../../draw/colours'
import { box, type Fill, stroke } from '../../draw/svg'

/** A number at the upper right corner: red to look at, green for what can be upgraded. */
const badge = (fill: Fill, mark = '') => ({
  w: 40,
  h: 40,
  svg: box(0, 0, 40, 40, 20, ink) + box(3, 3, 34, 34, 17, fill, { line: '#fff', width: 3 }) + mark,
})
const green = ['#8BE05C', '#3FA83A'] as const

export default {
  red: badge(['#FF6A55', '#D92A2E']),
  green: badge(green),
  check: badge(green, stroke('M13 21L18 26L28 15', '#fff', 5)),
}
