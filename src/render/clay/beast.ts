import type { Clay } from './clay'
import * as paint from './colours'
import { addFace, head, type Round } from './face'
import { ball, cone, type Point, plate } from './forms'
import { ring, tube } from './lines'
import { addTail, backs, headgear } from './person'
import { put } from './pieces'
import type { Beast } from './row'

/** Tiny body, four paws or two feet and two hands, a large head. */
export function beast(clay: Clay, row: Beast): void {
  const { color, belly, upright } = row
  const paws = row.paws ?? color
  const face: Round = { rx: 0.44, ry: 0.38, rz: 0.38, y: upright ? 0.74 : 0.66, z: upright ? 0.03 : 0.16 }
  const { y, z = 0 } = face
  if (upright)
    clay
      .add('Body', ball(0.25, 0.26, 0.22), color, { at: [0, 0.29, -0.02], foot: 0.2 })
      .add('Body', ball(0.17, 0.17, 0.08), belly, { at: [0, 0.27, 0.15], turn: [-8, 0, 0], line: 0 })
      .pair('Leg', ball(0.11, 0.08, 0.14), paws, { at: [0.14, 0.07, 0.05], foot: 0 })
      .pair('Arm', ball(0.085, 0.115, 0.085), paws, { at: [0.28, 0.33, 0.07], turn: [-16, 0, 36], foot: 0 })
  else
    clay
      .add('Body', ball(0.29, 0.25, 0.36), color, { at: [0, 0.3, -0.16] })
      .add('Body', ball(0.2, 0.17, 0.2), belly, { at: [0, 0.24, 0.06], line: 0 })
      .pair('Leg', ball(0.095, 0.11, 0.115), paws, { at: [0.15, 0.09, 0.1], foot: 0 })
      .pair('Arm', ball(0.095, 0.11, 0.115), paws, { at: [0.17, 0.09, -0.34], foot: 0 })
  clay.add('Head', ball(face.rx, face.ry, face.rz), color, { at: [0, y, z], foot: 0.05 })
  if (row.muzzle) muzzles[row.muzzle](clay, row, y, z)
  addFace(clay, 'Head', face, row.face ?? {})
  for (const piece of row.headgear ?? []) put(headgear, clay, piece, { ...head, y: y - 0.02 })
  // a person's back is higher up
  for (const piece of row.back ?? [])
    clay.moved([0, upright ? -0.12 : -0.1, upright ? 0.06 : -0.1], 0.84, () => put(backs, clay, piece))
  if (row.ring) clay.add('Head', ring(0.13, 0.03), row.ring, { at: [0, y - 0.33, z + 0.4], turn: [-14, 0, 0] })
  if (row.collar)
    clay
      .add('Body', ring(0.25, 0.045), row.collar.color, { at: [0, 0.44, z * 0.4], turn: [78, 0, 0] })
      .add('Body', ball(0.07), row.collar.tag, { at: [0, 0.36, z * 0.4 + 0.26] })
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
  if (row.claws) pincers(clay, row.claws)
}

const muzzles: Record<NonNullable<Beast['muzzle']>, (clay: Clay, row: Beast, y: number, z: number) => void> = {
  round(clay, { belly, nose }, y, z) {
    clay
      .add('Head', ball(0.18, 0.12, 0.1), belly, { at: [0, y - 0.12, z + 0.33], line: 0, foot: 0 })
      .add('Head', ball(0.04, 0.03, 0.03), nose ?? paint.ink, { at: [0, y - 0.07, z + 0.435], line: 0 })
  },
  dragon(clay, { color }, y, z) {
    clay
      .add('Head', ball(0.24, 0.14, 0.17), color, { at: [0, y - 0.1, z + 0.32] })
      .twice('Head', ball(0.03, 0.025, 0.02), paint.ink, { at: [0.08, y - 0.04, z + 0.48], line: 0 })
  },
  wolf(clay, { color, belly, nose }, y, z) {
    clay
      .add('Head', ball(0.17, 0.12, 0.22), belly, { at: [0, y - 0.13, z + 0.34] })
      .add('Head', ball(0.055, 0.042, 0.045), nose ?? paint.ink, { at: [0, y - 0.06, z + 0.54] })
      .twice('Head', cone(0.028, 0.09, 6), '#FFFFFF', { at: [0.08, y - 0.23, z + 0.46], turn: [180, 0, 0], line: 0.5 })
      .twice('Head', cone(0.14, 0.28, 5), color, { at: [0.4, y - 0.06, z], turn: [0, 0, -105], size: [1, 1, 0.5] })
  },
  fox(clay, { belly, nose }, y, z) {
    clay
      .add('Head', ball(0.2, 0.12, 0.17), belly, { at: [0, y - 0.13, z + 0.31], line: 0.6, foot: 0 })
      .add('Head', ball(0.045, 0.035, 0.035), nose ?? paint.ink, { at: [0, y - 0.07, z + 0.47] })
      .twice('Head', cone(0.2, 0.3, 9), belly, {
        at: [0.36, y - 0.15, z + 0.06],
        turn: [0, 0, -116],
        size: [1, 1, 0.8],
      })
  },
  pony(clay, { color, nose }, y, z) {
    clay
      .add('Head', ball(0.2, 0.17, 0.27), color, { at: [0, y - 0.16, z + 0.34], turn: [14, 0, 0], top: '#FFFFFF' })
      .twice('Head', ball(0.022, 0.032, 0.02), nose ?? paint.ink, { at: [0.08, y - 0.17, z + 0.595], line: 0 })
  },
}

/** Raised to both sides. */
function pincers(clay: Clay, color: string) {
  const arm: Point[] = [
    [0.2, 0.24, 0.12],
    [0.46, 0.16, 0.28],
    [0.58, 0.36, 0.34],
  ]
  const half = (side: number): Point[] => [
    [0.59, 0.38, 0.34],
    [0.59 + side * 0.18, 0.52, 0.34],
    [0.59 + side * 0.15, 0.72, 0.34],
    [0.59 + side * 0.02, 0.84, 0.34],
  ]
  clay
    .pair('Leg', tube(arm, 0.06, 5, 6), color)
    .pair(
      'Leg',
      tube(half(1), k => 0.12 * (1 - k) + 0.01, 7, 7),
      color,
    )
    .pair(
      'Leg',
      tube(half(-1), k => 0.1 * (1 - k) + 0.01, 7, 7),
      color,
    )
}
