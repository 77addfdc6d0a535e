import { ink, night, petGrades } from '../../../draw/colours'
import { plate } from '../../../draw/svg'

/** The plate that carries a pet's grade, by grade from 1 on. Its middle is dark: letters come in bright colours. */
export default Object.fromEntries(
  petGrades.slice(1).map(({ face, lip, inside }, i) => [
    i + 1,
    {
      w: 170,
      h: 58,
      svg:
        plate(2.5, 2.5, 165, 53, 13, lip, { line: ink, width: 5 }) +
        plate(5, 5, 160, 43, 12, face) +
        plate(12, 10.5, 146, 33, 8, night, { line: inside, width: 2.5 }),
    },
  ]),
)
