import { ink, petGrades } from '../../../draw/colours'
import { disc } from '../../../draw/svg'

/** Round, behind a pet's head, by its grade from 1 on. */
export default Object.fromEntries(
  petGrades
    .slice(1)
    .map(({ face }, i) => [
      `pet_icon_bg_${i + 1}`,
      { w: 64, h: 64, svg: disc(32, 32, 32, ink) + disc(32, 32, 28, face[0]) + disc(32, 32, 23, '#FFF4DE') },
    ]),
)
