import { ink, petGrades } from '../../../draw/colours'
import { plate } from '../../../draw/svg'

/** The plate that carries a pet's grade, by grade from 1 on. */
export default Object.fromEntries(
  petGrades.slice(1).map(({ face, lip, inside }, i) => [
    i + 1,
    {
      w: 170,
      h: 58,
      svg:
        plate(2.5, 2.5, 165, 53, 13, lip, { line: ink, width: 5 }) +
        plate(5, 5, 160, 42, 12, face) +
        plate(11, 10, 148, 32, 9, 'none', { line: inside, width: 2.5 }),
    },
  ]),
)
