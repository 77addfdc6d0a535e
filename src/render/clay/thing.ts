import type { Clay } from './clay'
import * as paint from './colours'
import { creatures } from './creatures'
import { addFace, head, type Round } from './face'
import { ball, cone, plate } from './forms'
import { headgear } from './person'
import { put } from './pieces'
import type { Thing } from './row'
import { snakes } from './snakes'
import { wares } from './wares'

/** Where the face of a thing is, and which limbs it has. */
export interface Body extends Round {
  feet?: boolean
  hands?: boolean
  part?: 'Body' | 'Head' // that carries the face
}
export type Things<K extends Thing['shape']> = Record<K, (clay: Clay, row: Thing) => Body>

const shapes: Things<Thing['shape']> = { ...wares, ...creatures, ...snakes }

const WING = [
  [0, 0],
  [0.14, 0.4, 0.52, 0.42],
  [0.72, 0.26, 0.56, 0.08],
  [0.3, -0.1, 0, 0],
]

/** The head is the body: a pot, a mushroom, a bomb with a face. */
export function thing(clay: Clay, row: Thing): void {
  const body = shapes[row.shape](clay, row)
  if (body.feet) clay.pair('Leg', ball(0.12, 0.09, 0.15), row.shoes ?? paint.ink, { at: [0.17, 0.07, 0.06], foot: 0 })
  if (body.hands)
    clay.pair('Arm', ball(0.09), row.hands ?? row.shoes ?? paint.ink, {
      at: [body.rx + 0.1, body.y - 0.08, 0.12],
      foot: 0,
    })
  if (row.wings)
    clay.pair('Wing', plate(WING, 0.04), row.wings, {
      at: [body.rx * 0.8, body.y + 0.14, -0.16],
      turn: [-10, 20, -24],
      foot: 0,
    })
  if (row.nose) {
    const { rz, y, z = 0 } = body
    clay.add('Body', cone(0.05, 0.42, 7), row.nose, { at: [0, y - 0.06, z + rz + 0.18], turn: [98, 0, 0] })
  }
  addFace(clay, body.part ?? 'Body', body, row.face ?? {})
  for (const piece of row.headgear ?? []) put(headgear, clay, piece, { ...head, y: body.y })
}
