import { cloud } from '../../../draw/sky'
import { box } from '../../../draw/svg'

const W = 1334
const H = 1668

/** x from the middle, height, scale and share of light: nearer clouds are larger and whiter. */
const clouds = [
  [-335, 360, 1.2, 0.55],
  [325, 400, 1.1, 0.55],
  [-560, 470, 1, 0.55],
  [570, 520, 1, 0.55],
  [-295, 530, 0.9, 0.6],
  [295, 570, 1, 0.6],
  [-355, 730, 1.1, 0.7],
  [-345, 930, 1.2, 0.8],
  [350, 940, 1.2, 0.8],
  [-600, 1000, 1.2, 0.8],
  [600, 1060, 1.2, 0.8],
  [-315, 1300, 1.3, 0.95],
  [315, 1310, 1.4, 0.95],
  [-580, 1420, 1.5, 1],
  [560, 1430, 1.5, 1],
  [-265, 1460, 1.3, 1],
  [5, 1460, 1.6, 1],
  [265, 1460, 1.4, 1],
]

/** A sea of clouds under the floating stones; the floors take turns in four hours of the day. */
const sea = (tones: string[], face: string, shade: string) => ({
  w: W,
  h: H,
  scale: 1,
  svg:
    box(0, 0, W, H, 0, tones) +
    clouds
      .map(([x, y, scale, light]) => `<g opacity="${light}">${cloud(W / 2 + x, y, scale, [face, shade])}</g>`)
      .join(''),
})

export default {
  1: sea(['#2A6F9E', '#4FA6BE', '#9ADBD6'], '#E9F8F4', '#A9DCE0'),
  2: sea(['#C25A4E', '#F0975E', '#FFDCA0'], '#FFF3DC', '#F4C08E'),
  3: sea(['#2A2A66', '#5A4C9E', '#B58ACB'], '#D9CDF4', '#8E7CC8'),
  4: sea(['#1D6F6A', '#3FA98E', '#BFE8B0'], '#F0FBE6', '#A6D9B4'),
}
