import { grades, ink } from '../../draw/colours'
import { disc, plate } from '../../draw/svg'

/** What runes are cut into, 120 wide, in the colour of their grade. */
export default Object.fromEntries(
  ['blue', 'purple', 'orange', 'red'].map((name, i) => {
    const { face, lip, inside } = grades[i]
    const svg =
      plate(2.25, 2.25, 115.5, 115.5, 17, lip, { line: ink, width: 4.5 }) +
      plate(5, 5, 110, 102, 15, face) +
      disc(60, 49, 39, lip, { opacity: 0.45 }) +
      disc(60, 49, 39, 'none', { line: inside, width: 3, opacity: 0.8 })
    return [name, { w: 120, h: 120, svg }]
  }),
)
