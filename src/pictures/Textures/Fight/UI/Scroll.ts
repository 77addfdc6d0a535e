import { ink } from '../../../draw/colours'
import { silks } from '../../../draw/silks'
import { box, disc, plate, stroke } from '../../../draw/svg'

// A hanging scroll, 224 × 430 without its cord: picture above, name on the plate, words below. Numbers are relic types.

const rod = (y: number): string =>
  box(16, y, 192, 28, 10, '#74412B', { line: ink }) +
  box(18, y + 2, 188, 20, 8, ['#E09A5A', '#B5633E']) +
  [17, 207]
    .map(
      x =>
        disc(x, y + 14, 14, '#D9821A', { line: ink }) +
        disc(x, y + 12.5, 11, '#FFC53A') +
        disc(x - 3, y + 8, 3.5, '#FFF3B8'),
    )
    .join('')

const scroll = ({ face, dark }: (typeof silks)[number]) => ({
  w: 224,
  h: 430,
  svg:
    box(8, 16, 208, 398, 0, '#C98F4E', { line: ink, width: 4.5 }) +
    box(10, 18, 204, 388, 0, ['#FFFBEF', '#F8E6C2']) +
    plate(19, 36, 186, 200, 12, dark) +
    plate(22.5, 39.5, 179, 193, 11, face) +
    plate(29, 46, 166, 180, 9, 'none', { line: '#fff', width: 2.5, opacity: 0.55 }) +
    disc(112, 126, 72, '#FFFBEF', { opacity: 0.62 }) +
    plate(14, 214, 196, 50, 12, dark, { line: ink }) +
    plate(16, 216, 192, 41, 11, [face[1], dark]) +
    rod(2) +
    rod(400),
})

export default {
  ...Object.fromEntries(silks.map((silk, i) => [i + 1, scroll(silk)])),
  // it hangs from the beam above
  cord: {
    w: 130,
    h: 90,
    svg:
      stroke('M9 84L65 14L121 84', ink, 9) +
      stroke('M9 84L65 14L121 84', '#F2614A', 4) +
      disc(65, 14, 11, '#FFC53A', { line: ink }),
  },
}
