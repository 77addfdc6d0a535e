import { type Grade, grades, petGrades } from '../../draw/colours'
import { solid } from '../../draw/solid'
import { box } from '../../draw/svg'
import type { Drawn } from '../../picture'

// What rewards and things lie in. `small` ones are for cells up to 90.

const draw = (z: number, grade: Grade): Drawn => ({
  w: z,
  h: z,
  svg:
    solid(z, z, grade, { round: z * 0.2, lip: Math.round(3 + z * 0.03) }) +
    box(z * 0.04 + 6, z * 0.04 + 6, z * 0.92 - 12, z * 0.88 - 14, z * 0.12, [grade.inside, grade.face[0]]),
})

const names = ['blue', 'purple', 'orange', 'red']
const looks: [string, Grade][] = [
  ['plain', petGrades[1]],
  ['green', petGrades[2]],
  ...names.map((name, i): [string, Grade] => [name, grades[i]]),
]

export default Object.fromEntries(
  looks.flatMap(([name, grade]) => [
    [name, draw(120, grade)],
    [`${name}_small`, draw(68, grade)],
  ]),
)
