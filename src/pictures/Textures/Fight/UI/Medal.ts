import { ink } from '../../../draw/colours'
import { silks } from '../../../draw/silks'
import { disc } from '../../../draw/svg'

/** Behind a relic that is owned, 114 wide, by its type. */
export default Object.fromEntries(
  silks.map(({ face, dark }, i) => [
    i + 1,
    {
      w: 114,
      h: 114,
      svg: disc(57, 57, 55, dark, { line: ink }) + disc(57, 54, 52, face[1]) + disc(57, 54, 46, face[0]),
    },
  ]),
)
