import { Component, register } from './component.ts'
import type { Vec3 } from './matrix.ts'
import { Roll } from './roll.ts'

export interface Range {
  mode: 'one' | 'two' | 'curve'
  constant: number
  constantMin: number
  constantMax: number
  multiplier: number
  curve: number[][] // [share of the time, factor]
}

/** One value, or evenly between two. */
export function range(a: number, b?: number): Range {
  const mode = b === undefined ? 'one' : 'two'
  return { mode, constant: a, constantMin: a, constantMax: b ?? a, multiplier: 1, curve: [] }
}

/** Those that are switched on: the renderer moves and draws them. */
export const systems = new Roll<Particles>()

/**
 * Many small pictures that are born, fly and fade. They leave a box or a cone towards +z, a ball to all sides, and a
 * circle, which stands upright and begins at +x, outwards. Nothing moves while nobody draws: no rule may ask them.
 */
export class Particles extends Component {
  static override ownData = true
  duration = 1 // seconds in which they are born
  loop = false
  auto = true // plays whenever switched on
  simulationSpeed = 1
  picture = '' // none: a soft dot
  blend: 'normal' | 'add' = 'normal'
  color = '#ffffff'
  local = true // the living ones move with the node; else they stay behind
  startDelay = range(0)
  startLifetime = range(1)
  rate = range(10) // a second
  startSpeed = range(1)
  gravityModifier = range(0)
  startSize3D = false
  startSizeX = range(1)
  startSizeY = range(1)
  startSizeZ = range(1)
  startRotationX = range(0) // radians; 0: it faces the player, else it stands in the world and leans back so far
  startRotationZ = range(0)
  sizeOvertime: Range | null = null // factors over the life of each particle
  alphaOvertime: Range | null = null
  shapeModule: { type: 0 | 1 | 2 | 3; radius: number; scale: Vec3; angle: number; arc: number } | null = null // box, circle, cone, ball
  trailModule: { widthRatio: Range; lifeTime: Range } | null = null // of the size; seconds
  velocityOvertimeModule: { x: Range; y: Range; z: Range } | null = null
  renderer = { lengthScale: 1 } // not 1: it points where it flies, and is so much longer

  _slot = -1
  _view: unknown = null // the renderer's, with the living ones
  _born = false // new ones come
  _plays = 0 // counts how often it began
  _clears = 0

  play(): void {
    this._born = true
    this._plays++
  }
  /** No new ones. */
  stop(): void {
    this._born = false
  }
  /** Removes the living ones. */
  clear(): void {
    this._clears++
  }

  override _wake(): void {
    systems.add(this)
    if (this.auto) this.play()
  }
  override _sleep(): void {
    this.clear()
    systems.remove(this)
  }
}
register({ Particles })
