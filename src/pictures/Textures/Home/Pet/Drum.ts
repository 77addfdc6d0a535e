import { type Grade, ink, petGrades } from '../../../draw/colours'

const stone: Grade = { face: ['#CFC3D6', '#9D93A8'], lip: '#6F6783', inside: '#F1ECF5' }

const oval = (cy: number, rx: number, ry: number, fill: string, look = '') =>
  `<ellipse cx="110" cy="${cy}" rx="${rx}" ry="${ry}" fill="${fill}" ${look}/>`

/** The stone drum on which a pet waits for the fight, by grade from 1 on; 0 is bare. */
export default Object.fromEntries(
  [stone, ...petGrades.slice(1)].map(({ face, lip, inside }, grade) => [
    grade,
    {
      w: 220,
      h: 114,
      svg:
        oval(90, 108, 22, ink, 'opacity=".25"') +
        `<path d="M8 40V68A102 28 0 0 0 212 68V40Z" fill="${lip}" stroke="${ink}" stroke-width="5"/>` +
        `<path d="M11 44V57A99 27 0 0 0 209 57V44Z" fill="${face[1]}"/>` +
        oval(40, 102, 27, face[0], `stroke="${ink}" stroke-width="5"`) +
        oval(39, 80, 19, inside),
    },
  ]),
)
