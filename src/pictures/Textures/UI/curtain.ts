import { gilt, ink } from '../../draw/colours'
import { box } from '../../draw/svg'

const folds = ['#8E1D27', '#A32B2C', '#B8302D', '#A32B2C']

/** Hangs left of the stage where a window is wider than any background; mirrored, it hangs on the right. */
export default {
  w: 560,
  h: 16,
  svg:
    Array.from({ length: 14 }, (_, i) => box(i * 39, 0, 40, 16, 0, folds[i % 4])).join('') +
    box(536, 0, 24, 16, 0, ink) +
    box(536, 0, 18, 16, 0, gilt) +
    box(536, 0, 5, 16, 0, '#C98F4E'),
}
