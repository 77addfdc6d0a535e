import { Component, register } from './component.ts'
import type { Vec3 } from './matrix.ts'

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

export class Particles extends Component {
  static override ownData = true
  duration = 1
  loop = false
  auto = true
  simulationSpeed = 1
  picture = ''
  blend: 'normal' | 'add' = 'normal'
  color = '#ffffff'
  startDelay = range(0)
  startLifetime = range(1)
  rate = range(10)
  startSpeed = range(1)
  gravityModifier = range(0)
  startSize3D = false
  startSizeX = range(1)
  startSizeY = range(1)
  startSizeZ = range(1)
  startRotationX = range(0) // radians
  startRotationZ = range(0)
  sizeOvertime: Range | null = null // factors over the life of each particle
  alphaOvertime: Range | null = null
  shapeModule: { type: 0 | 1 | 2 | 3; radius: number; scale: Vec3; angle: number; arc: number } | null = null // box, circle, cone, ball
  trailModule: { widthRatio: Range; lifeTime: Range } | null = null
  velocityOvertimeModule: { x: Range; y: Range; z: Range } | null = null
  renderer = { lengthScale: 1 }
  play(): void {}
  stop(): void {} // no new ones
  clear(): void {} // removes the living ones
}
register({ Particles })
