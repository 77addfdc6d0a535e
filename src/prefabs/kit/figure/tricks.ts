import type { Clip } from '#engine'
import { moves, type Pose, swings } from './moves'

// What only single monsters do.

const flat: Pose = { 'Body.scaleX': 1.2, 'Body.scaleY': 0.7, 'Body.scaleZ': 1.2 }
const tall: Pose = { 'Body.scaleX': 0.88, 'Body.scaleY': 1.2, 'Body.scaleZ': 0.88 }

/** A large mushroom before it falls apart. */
export const dying = moves([
  [0, null],
  [0.12, flat, 'quick'],
  [0.26, { ...tall, 'Head.rotY': 20 }],
  [0.4, { ...flat, 'Head.rotY': -20 }],
  [0.5, { 'Body.scaleX': 1.3, 'Body.scaleY': 1.15, 'Body.scaleZ': 1.3 }],
])

/** A small one that flies out of it, turning over about its middle. */
const MIDDLE = 0.5
export const summon: Clip = {
  ...swings(0.5, share => {
    const turn = -share * 2 * Math.PI
    return {
      'Root.rotX': -360 * share,
      'Root.y': MIDDLE * (1 - Math.cos(turn)),
      'Root.z': -MIDDLE * Math.sin(turn),
      'ArmL.rotZ': 50,
      'ArmR.rotZ': -50,
    }
  }),
  loop: false,
}
export const summonEnd = moves([
  [0, flat],
  [0.1, tall],
  [0.198, null],
])

/** An egg that drops down, and one that something moves in. */
export const spawn = moves([
  [0, { ...tall, 'Root.y': 0.5 }],
  [0.16, { 'Root.y': 0 }, 'even'],
  [0.22, flat, 'quick'],
  [0.34, { ...tall, 'Root.y': 0.06 }],
  [0.45, null],
])
export const shake = swings(0.5, turn => {
  const w = Math.sin(turn * 4 * Math.PI)
  return { 'Root.rotZ': 9 * w, 'Body.scaleY': 1 + 0.04 * Math.abs(w), 'Root.y': 0.03 * Math.abs(w) }
})

/** A bomb before it bursts. */
export const swell = moves([
  [0, null],
  [0.2, { ...flat, 'ArmL.rotZ': 30, 'ArmR.rotZ': -30 }],
  [0.3, { 'Body.rotZ': 7, 'ArmL.rotZ': 70, 'ArmR.rotZ': -70 }],
  [0.4, { 'Body.rotZ': -7, 'ArmL.rotZ': 70, 'ArmR.rotZ': -70 }],
  [0.5, { 'Body.rotZ': 7, 'ArmL.rotZ': 80, 'ArmR.rotZ': -80 }],
  [0.6, { 'Body.rotZ': -7, 'ArmL.rotZ': 80, 'ArmR.rotZ': -80 }],
  [0.8, { ...tall, 'ArmL.rotZ': 90, 'ArmR.rotZ': -90 }],
])

/** A snail goes into its shell, stays there, and comes out. */
const away: Pose = {
  'Body.scaleX': 0.3,
  'Body.scaleY': 0.3,
  'Body.scaleZ': 0.3,
  'Body.z': -0.2,
  'Back.scaleX': 3.4,
  'Back.scaleY': 3.4,
  'Back.scaleZ': 3.4,
  'Back.y': -0.1,
}
export const hides = moves([
  [0, null],
  [0.1, { 'Body.scaleZ': 1.1 }],
  [0.4, away],
])
export const hidden = swings(1, turn => ({ ...away, 'Root.rotZ': 2 * Math.sin(turn * 2 * Math.PI) }))
export const appears = moves([
  [0, away],
  [0.3, { 'Body.scaleZ': 1.1 }],
  [0.4, null],
])

/** A post that turns on its round foot, so often, with both arms out. */
export const spins = (seconds: number, turns: number): Clip =>
  moves([
    [0, null],
    [seconds * 0.12, { 'Body.rotY': -50, 'Body.rotZ': 5 }],
    [seconds * 0.9, { 'Body.rotY': 360 * turns - 20, 'Body.rotZ': -5, 'Body.rotX': 6 }, 'even'],
    [seconds, { 'Body.rotY': 360 * turns }],
  ])

/** Who rides a cloud lies down on it, and gets up again; played as fast as the falls of the others. */
const dozing: Pose = {
  'Body.rotZ': -72,
  'Body.rotX': -14,
  'Body.x': -0.1,
  'Body.y': 0.22,
  'ArmL.rotZ': 70,
  'ArmR.rotZ': -50,
  'Head.rotX': 6,
}
export const liesDown = moves([
  [0, null],
  [0.25, { 'Body.rotX': -16, 'Head.rotX': -12, 'ArmL.rotZ': 60, 'ArmR.rotZ': -60, 'Body.y': 0.14 }],
  [0.75, dozing, 'even'],
  [0.84, { ...dozing, 'Body.y': 0.28 }],
  [0.95, dozing],
])
export const getsUp = moves([
  [0, dozing],
  [0.7, { 'Body.y': 0.16, 'Body.scaleY': 1.08, 'ArmL.rotZ': 50, 'ArmR.rotZ': -50 }],
  [1, { 'Body.scaleY': 0.9 }],
  [1.2, null],
])
