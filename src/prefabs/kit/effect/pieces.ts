// Flat shapes that effects are made of, and how they move. Metres, for an effect one metre wide.
import type { Mesh, Shape } from '#engine'

/** Of the ground that a blow marks: by it the player sees whose it is. */
export const ours = '#4AA8FF'
export const foes = '#FF5A4A'

export type Track = number[][] // [second, value]
export const track = (...points: [second: number, value: number][]): Track => points
type Moving = 'scale' | 'scaleX' | 'scaleY' | 'scaleZ' | 'x' | 'y' | 'z' | 'rotX' | 'rotY' | 'rotZ' | 'opacity'

export interface Piece {
  name?: string // by which its class knows it
  shape: Shape
  material?: Mesh['material']
  ground?: boolean // lies there; else it stands and faces the player
  own?: string // a node above it, which whoever plays the effect finds and makes as large as it strikes
  x?: number
  y?: number // up the screen
  lift?: number // above others that lie on the ground, too
  turn?: number // degrees: clockwise, or about the vertical on the ground
  size?: number
  spins?: number // degrees a second, anticlockwise
  moves?: Partial<Record<Moving, Track>>
}

export type Tones = [color: string, edge?: string, core?: string]
export const tones = ([color, edge, core]: Tones) => ({ color, ...(edge && { edge }), ...(core && { core }) })

interface Timed extends Omit<Piece, 'shape' | 'moves' | 'size'> {
  delay?: number // s
  from?: number // share of its size at first
}

/** Shows from `delay` on, and fades at its end. */
const shown = (delay: number, seconds: number): Track => [
  ...(delay ? track([0, 0], [delay, 0]) : []),
  ...track([delay + 0.01, 255], [delay + seconds * 0.7, 230], [delay + seconds, 0]),
]

/** A burst that jumps out and is gone. */
export function star(size: number, colors: Tones, seconds = 0.2, more: Timed & { points?: number } = {}): Piece {
  const { delay = 0, from = 0.5, points = 9, ...place } = more
  return {
    shape: { make: 'effectStar', ...tones(colors), points },
    size,
    moves: {
      scale: track([delay, from], [delay + seconds * 0.4, 1], [delay + seconds, 1.08]),
      opacity: shown(delay, seconds),
    },
    ...place,
  }
}

/** For a moment all is light, whatever stands there. */
export const flash = (delay = 0, alpha = 50): Piece => ({
  shape: { make: 'effectStar', color: '#FFF6E2', points: 12, inner: 1 },
  size: 60,
  moves: {
    z: track([0, 20]), // before everybody
    opacity: track([delay, 0], [delay + 0.01, alpha], [delay + 0.05, 0.8 * alpha], [delay + 0.16, 0]),
  },
})

/** A ring that runs outwards over the ground. */
export function wave(
  size: number,
  color: string,
  seconds = 0.45,
  more: Timed & { width?: number; fill?: number } = {},
): Piece {
  const { delay = 0, from = 0.2, width = 0.06, fill = 0, ...place } = more
  return {
    shape: { make: 'effectRing', color, width, fill, dashes: 0 },
    ground: true,
    size,
    moves: {
      scale: track([delay, from], [delay + seconds * 0.5, from + (1 - from) * 0.8], [delay + seconds, 1]),
      opacity: shown(delay, seconds),
    },
    ...place,
  }
}

/** Light that shoots up from the ground. */
export function light(width: number, high: number, colors: Tones, seconds = 0.7, more: Timed = {}): Piece {
  const { delay = 0, from = 0.1, ...place } = more
  return {
    shape: { make: 'effectColumn', ...tones(colors), high: high / width },
    size: width,
    moves: {
      scaleX: track([delay, from], [delay + seconds * 0.2, 1], [delay + seconds * 0.65, 0.8], [delay + seconds, 0]),
      opacity: shown(delay, seconds),
    },
    ...place,
  }
}

/** Lightning out of the sky. */
export function bolt(high: number, colors: Tones, seconds = 0.25, more: Timed & { width?: number } = {}): Piece {
  const { delay = 0, width = 0.5, ...place } = more
  return {
    shape: { make: 'effectBolt', ...tones(colors), high, width },
    moves: {
      scaleX: track([delay, 1], [delay + seconds * 0.3, 1], [delay + seconds * 0.31, -1], [delay + seconds, -0.6]),
      opacity: shown(delay, seconds),
    },
    ...place,
  }
}

const DASH = 20 // degrees from one dash of the ring to the next

/**
 * The piece of ground that something works on, for as long as it does. It turns on and on, by a dash at a time: an effect
 * keeps its node until its clip has ended.
 */
export const mark = (color: string): Piece => ({
  shape: { make: 'effectRing', color },
  ground: true,
  moves: { rotY: track([0, 0], [DASH / 30, DASH]) },
})

/**
 * Tells where a foe's blow will land, and when: the ground fills up to the rim until then. `lane`: not a circle, but so
 * wide a piece of ground before its middle, for each metre of its length; at its beginning it is `near` as wide.
 */
export function omen(seconds: number, size = 1, lane?: { width: number; near: number }): Piece[] {
  const opacity = track([0, 0], [0.12, 255], [seconds - 0.02, 255], [seconds + 0.08, 0])
  const grows = (to: number) => track([0, 0], [seconds, to])
  const rim = { ground: true, size }
  const filling = { ...rim, lift: 0.01 }
  if (lane) {
    const { width, near } = lane
    const shape = { make: 'effectLane', color: foes, near }
    return [
      { ...rim, shape, moves: { scaleX: track([0, width]), opacity } },
      {
        ...filling,
        shape: { ...shape, width: 0, fill: 0.4 },
        moves: { scaleX: grows(width), scaleZ: grows(1), opacity },
      },
    ]
  }
  const shape = { make: 'effectRing', color: foes }
  return [
    { ...rim, shape, moves: { rotY: track([0, 0], [seconds, 60]), opacity } },
    { ...filling, shape: { ...shape, width: 0.04, fill: 0.4, dashes: 0 }, moves: { scale: grows(1), opacity } },
  ]
}

/** Water that jumps up around what fell into it, and sinks back. */
export const splash = (size: number, color: string, seconds = 0.55, delay = 0): Piece => ({
  shape: { make: 'effectCrown', color },
  material: 'flat',
  ground: true,
  size,
  moves: {
    scaleX: track([delay, 0.3], [delay + seconds * 0.4, 0.95], [delay + seconds, 1.15]),
    scaleZ: track([delay, 0.3], [delay + seconds * 0.4, 0.95], [delay + seconds, 1.15]),
    scaleY: track([delay, 0], [delay + seconds * 0.3, 1.1], [delay + seconds * 0.5, 0.95], [delay + seconds, 0]),
    opacity: shown(delay, seconds),
  },
})
