import { card } from '../../../draw/card'
import { petGrades } from '../../../draw/colours'

// Pet cards, 128 × 142, by grade from 1 on.
export default Object.fromEntries(petGrades.slice(1).map((grade, i) => [i + 1, card(128, 142, grade, 42)]))
