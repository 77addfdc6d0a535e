import { petGrades } from '../../../draw/colours'
import { disc } from '../../../draw/svg'

/** Carries the half grade, "+1", at a card's lower right corner. */
export default Object.fromEntries(
  petGrades
    .slice(1)
    .map(({ lip }, i) => [i + 1, { w: 36, h: 36, svg: disc(18, 18, 16, lip, { line: '#fff', width: 3 }) }]),
)
