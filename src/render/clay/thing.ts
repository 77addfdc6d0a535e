import type { Clay } from './clay'
import * as paint from './colours'
import { creatures } from './creatures'
import { addFace, head, type Round } from './face'
import { ball } from './forms'
import { headgear } from './person'
import { put } from './pieces'
import type { Thing } from './row'
import { wares } from './wares'

/** Where the face of a thing is, and which limbs it has. */
export interface Body extends Round {
  feet?: boolean
  hands?: boolean
  part?: 'Body' | 'Head' // that carries the face
}
export type Things<K extends Thing['shape']> = Record<K, (clay: Clay, row: Thing) => Body>

const shapes: Things<Thing['shape']> = { ...wares, ...creatures }

/** The head is the body: a pot, a mushroom, a bomb with a face. */
export function thing(clay: Clay, row: Thing): void {
  const body = shapes[row.shape](clay, row)
  if (body.feet) clay.pair('Leg', ball(0.12, 0.09, 0.15), row.shoes ?? paint.ink, { at: [0.17, 0.07, 0.06], foot: 0 })
  if (body.hands)
    clay.pair('Arm', ball(0.09), row.hands ?? row.shoes ?? paint.ink, {
      at: [body.rx + 0.1, body.y - 0.08, 0.12],
      foot: 0,
    })
  addFace(clay, body.part ?? 'Body', body, row.face ?? {})
  for (const piece of row.headgear ?? []) put(headgear, clay, piece, { ...head, y: body.y })
}
