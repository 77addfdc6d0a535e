import type { Node, Vec3 } from '#engine'
import type { NetSyncEntity } from '#fight/runtime/entity/NetSyncEntity'
import { EffectCycleType, EffectSimulationType } from '#game/constants/effects'

const defaults = () => ({
  prefab: '',
  component: '', // '' is "_Effect"
  playOnEnd: false, // also before a level has begun
  cycle: EffectCycleType.Once,
  duration: 0, // s, of `LoopWithDuration`
  simulation: EffectSimulationType.Constant,
  speedUpToStop: 1,

  // nodes, by name
  instantStopNodes: [] as string[],
  ignoreSimulationNodes: [] as string[],
  positionNodes: [] as string[],
  scaleNodes: [] as string[],
  secondSizeNodes: [] as string[],
  objectNodes: [] as string[],
  fixedSpeedNodes: [] as string[],
  fixPositionNodes: [] as string[],

  // place and size
  parent: null as Node | null,
  pos: null as Vec3 | null,
  rot: null as Vec3 | null,
  scale: null as Vec3 | null,
  size: 1,
  secondSize: 1,
  follow: false,
  followRot: false,
  target: null as Node | null,
  targetEntity: null as NetSyncEntity | null,
  offset: { x: 0, y: 0, z: 0 } as Vec3,
  callback: null as ((effect: any) => void) | null,

  // slashes
  direction: 1 as 1 | -1,
  angle: 0,
  slashHitDuration: 0.16,
  slashDuration: 0.3,

  custom: {} as EffectOptions | null,
  detailAnimations: [] as { delay: number; node: string; name: string }[],
  stopAnimation: '',
})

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

export type EffectSettings = ReturnType<typeof defaults>

/** One effect to be played: what, where, how large, for how long. */
// biome-ignore lint/suspicious/noUnsafeDeclarationMerging: the constructor sets every field of the defaults
export class _EffectParam {
  static get(): _EffectParam {
    return new _EffectParam()
  }
  static put(_param: _EffectParam): void {}
  static warm(_count = 50): void {}

  constructor() {
    Object.assign(this, defaults())
  }

  /** Takes the given settings; all others go back to their defaults. */
  reset(settings: Partial<EffectSettings> = {}): this {
    return Object.assign(this, defaults(), settings)
  }
}

export interface _EffectParam extends EffectSettings {}
