import type { Node, Vec3 } from '#engine'
import type { _FighterBase } from '#fight/fighters/_FighterBase'
import { turnMs } from '#fight/runtime/clocks'
import type { Attribute } from '#fight/runtime/combat/Attribute'
import { fight } from '#fight/runtime/current'
import { NetSyncEntity } from '#fight/runtime/entity/NetSyncEntity'
import type { AttackType, TargetType } from '#fight/runtime/enums'
import { kv } from '#framework/kv'
import { EffectCycleType } from '#game/constants/effects'
import type { _Effect } from '../_Effect'
import { _EffectParam, type EffectSettings } from '../_EffectParam'

declare module '#fight/runtime/types' {
  interface EntityArgs {
    skill?: number[] // numbers of the owner's skill
    attr?: number[]
    attackTypes?: TargetType[]
    targetTypes?: TargetType[]
    duration?: number
    multiple?: number
    targetPos?: Vec3
    dir?: Vec3 // the aim along which it flies
    target?: NetSyncEntity | null
    bulletAttackType?: AttackType
    fightCalcParam?: unknown
    ignoreY?: boolean
    group?: unknown
    expRadius?: number
    inAnim?: string
    outAnim?: string
    rot?: Vec3
    inner?: number
    outter?: number // spelt so everywhere
    force?: number
    bullet?: NetSyncEntity
    damage?: number
  }
}

/** Nodes of its prefab, by name. */
export interface Look {
  body?: string[] // shown while it lives, as large as it is
  quick?: string[] // particles that vanish with it; all others fade
  late?: boolean // particles wait for its first step, or they would draw a line from the pool
  place?: string[] // they move outwards as it grows
}

/**
 * What a fighter sends off. It strikes in its owner's name and with the strength that the owner had then, whatever has
 * become of him; it ends silently with the level.
 */
export abstract class _Projectile extends NetSyncEntity {
  look: Look = {}
  shadow: Node | null = null
  effect: _Effect | null = null
  elapse = 0 // ms
  duration: number | undefined // ms; without one there is no limit
  releaserAttribute: Attribute | null = null

  /** Null only by mistake, and then it harms nobody. */
  get owner(): _FighterBase | null {
    return (this.arguments.owner as _FighterBase | undefined) ?? null
  }

  /** Runs before the picture is asked for, which may come within the same call. */
  override interpretArgs(): void {
    super.interpretArgs()
    this.speed = this.originSpeed
    this.releaserAttribute = this.owner?.attribute.snapshot() ?? null
    this.duration = this.arguments.duration
  }
  /** The turn in which it is fired counts: it moves and strikes at once. */
  override onPostEntityCreate(): void {
    this.onPreTurnFrame()
    this.onTurnFrame()
    this.onLateTurnFrame()
  }

  override onVisualCreated(): void {
    const node = this.visual!
    this.shadow = node.find('Shadow')
    this.effect = node.get<_Effect>('_Effect')
    if (!this.effect) {
      kv.warn('No component ', this.name)
      this.effect = node.add<_Effect>('_Effect')
    }
    this.effect.execute(_EffectParam.get().reset(this.showing()), null, true)
  }
  protected showing(): Partial<EffectSettings> {
    const { body = [], quick = [], late, place = ['Container'] } = this.look
    return {
      prefab: this.arguments.prefab,
      size: 2 * this.radius,
      cycle: EffectCycleType.Loop,
      positionNodes: place,
      scaleNodes: body,
      objectNodes: body,
      instantStopNodes: quick,
      custom: late ? { delay: true } : {},
    }
  }

  /** Its shadow lies on the ground below it, however steeply it flies. */
  override onRenderFrame(dt: number): void {
    super.onRenderFrame(dt)
    const { shadow, visual } = this
    if (!shadow || !visual || !this.isAlive()) return
    const pitch = (visual.rotX * Math.PI) / 180
    shadow.setPos(0, -visual.y * Math.cos(pitch), visual.y * Math.sin(pitch))
    shadow.rotX = -visual.rotX
  }

  lookAt(point: Vec3): void {
    this.visual!.rot = kv.util.lookAtPos(this.visual!.worldPos, point)
  }

  /** Counts a turn. True when its time is up. */
  protected ages(): boolean {
    this.elapse += turnMs()
    return this.duration !== undefined && this.elapse >= this.duration
  }
  /** For whoever builds fights. */
  protected showZone(): void {
    const shape = fight.debugZone && this.collider?.colliders[0]
    if (shape) fight.presentation.showSphere({ x: shape.x, y: shape.y, z: shape.z }, shape.radius, 1)
  }
  override onLevelFinished(): void {
    void this.kill()
  }
  override async visualCleanup(): Promise<void> {
    await this.effect?.stop()
    this.effect?.recycleParam()
  }
}
