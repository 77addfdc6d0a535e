import type { Clip } from '#engine'
import { moves, type Pose, swings } from './moves'

const wave = (turn: number) => Math.sin(turn * 2 * Math.PI)

/** Breathes. */
export const idle = swings(1.2, turn => {
  const w = wave(turn)
  return {
    'Body.scaleX': 1 - 0.02 * w,
    'Body.scaleY': 1 + 0.03 * w,
    'Body.scaleZ': 1 - 0.02 * w,
    'Head.rotZ': 1.7 * w,
    'ArmL.rotZ': 7 + 3 * w,
    'ArmR.rotZ': -7 - 3 * w,
    'HandR.rotZ': 3.5,
    'Back.rotX': 2.3 * w,
    'Tail.rotY': 14 * w,
    'WingL.rotZ': 20 * w,
    'WingR.rotZ': -20 * w,
  }
})

/** Hops from foot to foot. */
export const walk = swings(0.5, turn => {
  const w = wave(turn)
  return {
    'LegL.rotX': 43 * w,
    'LegR.rotX': -43 * w,
    'LegL.y': Math.max(0, -w) * 0.07,
    'LegR.y': Math.max(0, w) * 0.07,
    'Body.y': Math.abs(wave(turn + 0.25)) * 0.07,
    'Body.rotX': 4.6,
    'Body.rotZ': 5 * w,
    'Head.rotZ': -4 * w,
    'ArmL.rotX': -31 * w,
    'ArmR.rotX': 20 * w,
    'HandR.rotX': 9 - 20 * w,
    'HandL.rotX': 31 * w,
    'Back.rotX': -10,
    'Tail.rotY': 23 * w,
    'WingL.rotZ': 29 * w,
    'WingR.rotZ': -29 * w,
  }
})

/** Hangs in the air and beats its wings. */
export const hover = swings(0.4, turn => {
  const w = wave(turn)
  return {
    'Body.y': 0.04 * wave(turn + 0.25),
    'Body.rotX': 5,
    'WingL.rotZ': 38 * w,
    'WingR.rotZ': -38 * w,
    'LegL.rotX': 18 + 5 * w,
    'LegR.rotX': 18 - 5 * w,
    'Tail.rotX': 8 * w,
    'Back.rotX': 4 * w,
  }
})

/** The same, while something is held in another way. */
export function posed(clip: Clip, pose: Pose): Clip {
  const tracks = { ...clip.tracks }
  for (const [what, more] of Object.entries(pose))
    tracks[what] = (
      tracks[what] ?? [
        [0, 0],
        [clip.length, 0],
      ]
    ).map(([time, value]) => [time!, value! + more])
  return { ...clip, tracks }
}

const fallen: Pose = {
  'Root.rotX': -20,
  'Root.rotY': 14,
  'Root.rotZ': -81,
  'Root.x': -0.55,
  'Root.y': 0.36,
  'ArmL.rotZ': 86,
  'ArmR.rotZ': -86,
  'LegL.rotZ': 17,
  'LegR.rotZ': -17,
  'Head.rotX': 6,
}
const staggers: Pose = { 'Body.rotX': -16, 'Head.rotX': -12, 'ArmL.rotZ': 60, 'ArmR.rotZ': -60, 'Root.y': 0.12 }

/** Falls on the side; played three times as fast. */
export const dead = moves([
  [0, null],
  [0.25, staggers],
  [0.75, fallen, 'even'],
  [0.84, { ...fallen, 'Root.y': 0.44 }],
  [0.95, fallen],
])

/** Gets up again; played four times as fast. */
export const stand = moves([
  [0, fallen],
  [0.7, { 'Root.y': 0.16, 'Body.scaleY': 1.08, 'ArmL.rotZ': 50, 'ArmR.rotZ': -50 }],
  [1, { 'Body.scaleY': 0.9 }],
  [1.2, null],
])

/** The end of a boss, who lies on the ground at `lands` seconds. Large ones (`size` of their root) lie above their shadow, too. */
export const die = (lands = 0.667, size = 1): Clip => {
  const lies: Pose = { ...fallen, 'Root.x': fallen['Root.x']! * size, 'Root.y': fallen['Root.y']! * size }
  return moves([
    [0, null],
    [lands * 0.35, { ...staggers, 'Root.y': 0.3 }, 'quick'],
    [lands, lies, 'even'],
    [lands + 0.1, { ...lies, 'Root.y': lies['Root.y']! + 0.07 }],
    [lands + 0.2, lies],
    [lands + 0.5, lies],
  ])
}
