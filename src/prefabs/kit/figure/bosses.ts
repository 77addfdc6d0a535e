import type { Clip } from '#engine'
import { moves, type Pose, swings } from './moves'

// What only great bosses do.

const wave = (turn: number) => Math.sin(turn * 2 * Math.PI)
/** 0, then 1 from `from` to `to`, then 0 again; softly. */
const during = (turn: number, from: number, to: number) => {
  const edge = (at: number) => Math.min(1, Math.max(0, (turn - at) / 0.12 + 0.5))
  return edge(from) - edge(to)
}

/** Breathes, and yawns every few seconds, so that one sees the fire. */
export const yawns = swings(
  4.8,
  turn => {
    const w = wave(turn * 3)
    const yawn = during(turn, 0.5, 0.78)
    return {
      'Body.scaleX': 1 - 0.015 * w + 0.03 * yawn,
      'Body.scaleY': 1 + 0.025 * w + 0.04 * yawn,
      'Head.rotX': -16 * yawn,
      'Head.rotZ': 2 * w,
      'Jaw.rotX': 2 + 30 * yawn,
      'ArmL.rotZ': 8 + 3 * w + 70 * yawn,
      'ArmR.rotZ': -8 - 3 * w - 70 * yawn,
      'WingL.rotZ': 5 * w + 16 * yawn,
      'WingR.rotZ': -5 * w - 16 * yawn,
      'Tail.rotY': 7 * w,
    }
  },
  48,
)

/** The dragon's back rises and dips like the sea; his pearl floats before him. */
export const swims = swings(2.4, turn => ({
  'Body.y': 0.05 * wave(turn),
  'Body.rotZ': 2 * wave(turn + 0.25),
  'Head.rotZ': -3 * wave(turn + 0.25),
  'Head.rotX': 3 * wave(turn),
  'Jaw.rotX': 2 + 2 * wave(turn),
  'LegL.y': 0.07 * wave(turn + 0.3),
  'LegR.y': 0.07 * wave(turn + 0.7),
  'Tail.rotZ': 4 * wave(turn + 0.1),
  'Tail.rotY': 6 * wave(turn + 0.4),
  'HandR.y': 0.05 * wave(turn + 0.5),
}))

const reared: Pose = {
  'Body.rotX': -16,
  'Body.y': -0.08,
  'Body.scaleY': 0.94,
  'Head.rotX': -18,
  'Jaw.rotX': -8,
  'LegL.y': -0.1,
  'LegR.y': -0.1,
  'Tail.rotZ': 16,
}
const roaring = (side: number): Pose => ({
  'Body.rotX': 15,
  'Body.rotZ': 2 * side,
  'Body.y': 0.12,
  'Body.scaleY': 1.06,
  'Head.rotX': -9,
  'Head.rotZ': 3 * side,
  'Jaw.rotX': 34,
  'LegL.y': 0.14,
  'LegR.y': 0.14,
  'Tail.rotZ': -12 - 5 * side,
  'HandR.y': 0.1,
})

/** Rears up, roars from two fifths of it on until three quarters, and is calm again. */
export const dragonRoar = (seconds: number): Clip =>
  moves([
    [0, null],
    [seconds * 0.33, reared],
    [seconds * 0.4, roaring(1), 'quick'],
    ...Array.from({ length: 7 }, (_, i): [number, Pose, 'even'] => [
      seconds * (0.45 + i * 0.05),
      roaring(i % 2 ? 1 : -1),
      'even',
    ]),
    [seconds, null],
  ])

/** The tail comes round from behind, and strikes in front of him at `lands`. */
export const tailSweep = (seconds: number, lands: number): Clip =>
  moves([
    [0, null],
    [
      lands * 0.62,
      {
        'Tail.rotY': -46,
        'Tail.rotX': -14,
        'Tail.y': 0.1,
        'Body.rotY': -16,
        'Head.rotY': -10,
        'Head.rotX': -6,
        'HandR.y': 0.12,
      },
    ],
    [
      lands,
      {
        'Tail.rotY': 78,
        'Tail.rotX': 64,
        'Body.rotY': 16,
        'Head.rotY': 8,
        'Head.rotX': 8,
        'Jaw.rotX': 16,
        'HandR.y': 0.12,
      },
      'quick',
    ],
    [
      lands + (seconds - lands) * 0.35,
      { 'Tail.rotY': 120, 'Tail.rotX': 58, 'Body.rotY': 22, 'Jaw.rotX': 10, 'HandR.y': 0.12 },
    ],
    [seconds, null],
  ])

/** Lifts the pearl over his head, and throws its power down at `lands`. */
export const pearlCall = (seconds: number, lands: number): Clip =>
  moves([
    [0, null],
    [
      lands * 0.75,
      {
        'HandR.y': 1.9,
        'HandR.z': -0.3,
        'Body.rotX': -10,
        'Head.rotX': -20,
        'Jaw.rotX': 14,
        'LegL.y': 0.16,
        'LegR.y': 0.16,
      },
    ],
    [
      lands,
      {
        'HandR.y': 0.3,
        'HandR.z': 0.5,
        'Body.rotX': 18,
        'Head.rotX': 6,
        'Jaw.rotX': 30,
        'LegL.y': -0.08,
        'LegR.y': -0.08,
      },
      'quick',
    ],
    [lands + (seconds - lands) * 0.4, { 'HandR.y': 0.2, 'HandR.z': 0.4, 'Body.rotX': 14, 'Jaw.rotX': 22 }],
    [seconds, null],
  ])

/** Who has no feet to fall from sinks back over the own coils. */
export const sinks = (lands = 0.667): Clip => {
  const down: Pose = {
    'Body.rotX': -52,
    'Body.rotZ': 18,
    'Body.y': -0.06,
    'Head.rotX': -24,
    'ArmL.rotZ': 80,
    'ArmR.rotZ': -80,
    'Root.scaleY': 0.84,
  }
  return moves([
    [0, null],
    [lands * 0.4, { 'Body.rotX': 16, 'Body.scaleY': 1.08, 'ArmL.rotZ': 50, 'ArmR.rotZ': -50 }, 'quick'],
    [lands, down, 'even'],
    [lands + 0.12, { ...down, 'Body.rotX': -44 }],
    [lands + 0.24, down],
    [lands + 0.5, down],
  ])
}
