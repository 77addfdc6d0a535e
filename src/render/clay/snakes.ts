import { addFace } from './face'
import { ball, cone, type Point } from './forms'
import { tube } from './lines'
import type { Face, Thing } from './row'
import { stands } from './stands'
import type { Things } from './thing'

/** What each head thinks of the other two. */
const moods: Face[] = [
  { eyes: 'angry', eyeSize: 0.8, brows: 'fierce', mouth: 'fangs', blush: false },
  { eyes: 'big', eyeSize: 0.62, mouth: 'round', blush: false },
  { eyes: 'closed', eyeSize: 0.9, mouth: 'smile', blush: false },
]

export const snakes: Things<'hydra'> = {
  hydra(clay, row: Thing) {
    const { color, top = color, trim = '#FFE9A8', accent = '#E8452F' } = row
    stands.coil(clay, { kind: 'coil', color, belly: trim, tip: accent })
    const head = (part: 'Head' | 'ArmL' | 'ArmR', x: number, y: number, z: number, mood: Face) => {
      const neck: Point[] = [
        [x * 0.2, 0.3, -0.06],
        [x * 0.9, 0.52, -0.2],
        [x * 1.06, y - 0.36, -0.12],
        [x, y - 0.1, z - 0.06],
      ]
      clay
        .add(
          part,
          tube(neck, k => 0.15 - 0.03 * k, 8, 8),
          color,
          { top },
        )
        .moved([x, y, z], 0.62, () => {
          clay
            .add(part, ball(0.42, 0.34, 0.42), color, { at: [0, 0, 0], top })
            .add(part, ball(0.3, 0.17, 0.2), trim, { at: [0, -0.13, 0.3], line: 0 })
          addFace(clay, part, { rx: 0.42, ry: 0.34, rz: 0.46, y: 0 }, { eyeLift: 12, ...mood })
          for (const i of [0, 1, 2])
            clay.add(part, cone(0.1, 0.3, 5), accent, {
              at: [0, 0.38 - 0.1 * i, -0.04 - 0.18 * i],
              turn: [-20 - 30 * i, 0, 0],
            })
        })
    }
    head('Head', 0, 1.2, 0.06, moods[0])
    head('ArmL', 0.54, 0.94, 0.2, moods[1])
    head('ArmR', -0.54, 0.94, 0.2, moods[2])
    return { y: 1.2, rx: 0.3, ry: 0.25, rz: 0.3, part: 'Head' }
  },
}
