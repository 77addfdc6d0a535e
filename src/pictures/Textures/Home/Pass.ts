import { ink, night } from '../../draw/colours'
import { box, disc } from '../../draw/svg'

// The challenge pass beside the home stage, by state: nothing to collect, or something.

const ground = (line: string) => ({
  w: 60,
  h: 48,
  svg: box(2, 2, 56, 44, 22, night, { line, width: 4, opacity: 0.92 }),
})
const level = (face: readonly [string, string]) => ({
  w: 54,
  h: 54,
  svg: disc(27, 27, 25, face[1], { line: ink, width: 4 }) + disc(27, 25, 20, face[0]),
})

export default {
  ground: ground(ink),
  ground_ready: ground('#FFC53A'),
  level: level(['#FF7A5E', '#E8452F']),
  level_ready: level(['#FFDC62', '#F0A020']),
}
