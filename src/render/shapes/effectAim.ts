import type { Clay } from '../clay/clay'
import type { Form } from '../clay/forms'

/** Four darts that point into the middle of a ring, one metre wide. For 'shadow'. */
export default function effectAim(clay: Clay, { color, count = 4 }: { color: string; count?: number }): void {
  for (let i = 0; i < count; i++) clay.add('Root', dart, color, { turn: [0, (i / count) * 360, 0], foot: 0 })
}

const dart: Form = {
  points: [-0.05, 0, 0.5, 0.05, 0, 0.5, 0, 0, 0.34],
  normals: [0, 1, 0, 0, 1, 0, 0, 1, 0],
  faces: [0, 1, 2],
}
