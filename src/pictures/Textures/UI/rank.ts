import { ink } from '../../draw/colours'
import { disc, path } from '../../draw/svg'

const medals = [
  ['#E8452F', '#FFE27A', '#F0A020'],
  ['#3E8BE0', '#F2F6FF', '#A9B6D6'],
  ['#3FA65A', '#FFC79A', '#D07A42'],
]

/** The first three of a ranking; the number is a label. */
export default Object.fromEntries(
  medals.map(([ribbon, face, rim], i) => [
    i + 1,
    {
      w: 64,
      h: 64,
      svg:
        path('M12 2.500H28L32 20L36 2.500H52L44 30H20z', ribbon, { line: ink }) +
        disc(32, 38, 23, rim, { line: ink }) +
        disc(32, 36, 19, face),
    },
  ]),
)
