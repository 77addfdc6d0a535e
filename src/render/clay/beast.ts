import type { Clay } from './clay'
import * as paint from './colours'
import { addFace, head, type Round } from './face'
import { ball, cone, plate } from './forms'
import { addTail, headgear } from './person'
import { put } from './pieces'
import type { Beast } from './row'

const face: Round = { rx: 0.44, ry: 0.38, rz: 0.38, y: 0.66, z: 0.16 }

/** Tiny body, four paws, a large head in front. */
export function beast(clay: Clay, row: Beast): void {
  const { y, z = 0 } = face
  const { color, belly } = row
  clay
    .add('Body', ball(0.29, 0.25, 0.36), color, { at: [0, 0.3, -0.16] })
    .add('Body', ball(0.2, 0.17, 0.2), belly, { at: [0, 0.24, 0.06], line: 0 })
    .pair('Leg', ball(0.095, 0.11, 0.115), row.paws ?? color, { at: [0.15, 0.09, 0.1], foot: 0 })
    .pair('Arm', ball(0.095, 0.11, 0.115), row.paws ?? color, { at: [0.17, 0.09, -0.34], foot: 0 })
    .add('Head', ball(face.rx, face.ry, face.rz), color, { at: [0, y, z], foot: 0.05 })
  if (row.muzzle === 'round')
    clay
      .add('Head', ball(0.18, 0.12, 0.1), belly, { at: [0, y - 0.12, z + 0.33], line: 0, foot: 0 })
      .add('Head', ball(0.04, 0.03, 0.03), row.nose ?? paint.ink, { at: [0, y - 0.07, z + 0.435], line: 0 })
  if (row.muzzle === 'dragon')
    clay
      .add('Head', ball(0.24, 0.14, 0.17), color, { at: [0, y - 0.1, z + 0.32] })
      .twice('Head', ball(0.03, 0.025, 0.02), paint.ink, { at: [0.08, y - 0.04, z + 0.48], line: 0 })
  if (row.muzzle === 'wolf')
    clay
      .add('Head', ball(0.17, 0.12, 0.22), belly, { at: [0, y - 0.13, z + 0.34] })
      .add('Head', ball(0.055, 0.042, 0.045), row.nose ?? paint.ink, { at: [0, y - 0.06, z + 0.54] })
      .twice('Head', cone(0.028, 0.09, 6), '#FFFFFF', { at: [0.08, y - 0.23, z + 0.46], turn: [180, 0, 0], line: 0.5 })
      .twice('Head', cone(0.14, 0.28, 5), color, { at: [0.4, y - 0.06, z], turn: [0, 0, -105], size: [1, 1, 0.5] })
  addFace(clay, 'Head', face, row.face ?? {})
  for (const piece of row.headgear ?? []) put(headgear, clay, piece, { ...head, y: y - 0.02 })
  if (row.wings)
    clay.pair(
      'Wing',
      plate(
        [
          [0, 0],
          [0.2, 0.36, 0.52, 0.34],
          [0.5, 0.16, 0.56, 0.02],
          [0.4, 0.06, 0.36, -0.06],
          [0.24, 0.02, 0.2, -0.1],
          [0.1, -0.04, 0, 0],
        ],
        0.04,
      ),
      row.wings,
      { at: [0.2, 0.46, -0.2], turn: [0, 25, 10] },
    )
  if (row.tail)
    addTail(
      clay,
      row.tail,
      [
        [0, 0.3, -0.46],
        [0, 0.42, -0.72],
        [0.1, 0.72, -0.74],
        [0.02, 0.94, -0.62],
      ],
      0.07,
      0.3,
    )
  if (row.spikes)
    for (let i = 0; i < 4; i++)
      clay.add('Body', cone(0.07, 0.15, 6), row.spikes, {
        at: [0, 0.55 - 0.03 * i, -0.1 - 0.13 * i],
        turn: [-20, 0, 0],
      })
}
