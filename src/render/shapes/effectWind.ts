import type { Clay } from '../clay/clay'
import { cream } from '../clay/colours'
import type { Form } from '../clay/forms'
import type { Tones } from './effectStar'

// from the middle outwards: how long each is
const STREAKS = [0.62, 1, 0.74, 0.5]

/** The air behind something fast: streaks that end towards +z, one metre wide and long. For 'flat'. */
export default function effectWind(clay: Clay, { color, core = cream }: Tones): void {
  STREAKS.forEach((length, i) => {
    const tone = i % 2 ? color : core
    for (const side of i ? [-1, 1] : [1]) {
      const x = (side * i * 0.42) / (STREAKS.length - 1)
      clay.add('Root', streak(x, length, i % 2 ? 0.075 : 0.045), tone, { foot: 0, alpha: 0.7 })
    }
  })
}

/** It begins where the blade is bent back by as much. */
const streak = (x: number, length: number, width: number): Form => ({
  points: [x - width / 2, 0, x * x, x + width / 2, 0, x * x, x, 0, x * x + length],
  normals: [0, 1, 0, 0, 1, 0, 0, 1, 0],
  faces: [0, 2, 1],
})
