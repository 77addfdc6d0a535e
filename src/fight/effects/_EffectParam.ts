import type { Node, Vec3 } from '#engine'
import type { NetSyncEntity } from '#fight/runtime/entity/NetSyncEntity'
import { EffectCycleType, EffectSimulationType } from '#game/constants/effects'

/** What only some effects read. */
export interface EffectOptions {
  delay?: boolean // starts 0.05 s late
  speedRatio?: number
  detailAnimationSpeed?: number
  noPause?: boolean
  rotateAxis?: 'x'
  innerAngle?: number
  [more: string]: unknown
}

/** One effect to be played: what, where, how large, for how long. */
export class _EffectParam {
  prefab = ''
  component = '' // '' is "_Effect"
  playOnEnd = false // also before a level has begun
  cycle = EffectCycleType.Once
  duration = 0 // s, of `LoopWithDuration`
  simulation = EffectSimulationType.Constant
  speedUpToStop = 1

  // nodes, by name
  instantStopNodes: string[] = []
  ignoreSimulationNodes: string[] = []
  positionNodes: string[] = []
  scaleNodes: string[] = []
  secondSizeNodes: string[] = []
  objectNodes: string[] = []
  fixedSpeedNodes: string[] = []
  fixPositionNodes: string[] = []

  // place and size
  parent: Node | null = null
  pos: Vec3 | null = null
  rot: Vec3 | null = null
  scale: Vec3 | null = null
  size = 1
  secondSize = 1
  follow = false
  followRot = false
  target: Node | null = null
  targetEntity: NetSyncEntity | null = null
  offset: Vec3 = { x: 0, y: 0, z: 0 }
  callback: ((effect: any) => void) | null = null

  // slashes
  direction: 1 | -1 = 1
  angle = 0
  slashHitDuration = 0.16
  slashDuration = 0.3

  custom: EffectOptions | null = {}
  detailAnimations: { delay: number; node: string; name: string }[] = []
  stopAnimation = ''

  #isFresh = true

  static get(): _EffectParam {
    return new _EffectParam()
  }
  static put(_param: _EffectParam): void {}
  static warm(_count = 50): void {}

  /** Takes the given settings; all others go back to their defaults. */
  reset(settings: Partial<EffectSettings> = {}): this {
    if (!this.#isFresh) Object.assign(this, new _EffectParam())
    this.#isFresh = false
    return Object.assign(this, settings)
  }
}

export type EffectSettings = Omit<_EffectParam, 'reset'>
