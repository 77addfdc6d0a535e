import type { Vec3 } from '#engine'
import type { EffectSettings } from '#fight/effects/_EffectParam'
import { fight } from '#fight/runtime/current'
import type { EntityKey } from '#fight/runtime/entityKeys'
import { AttackType } from '#fight/runtime/enums'
import { hGridToMeter } from '#fight/runtime/field/grid'
import type { AttackTimeline, EntityArgs } from '#fight/runtime/types'
import { kv } from '#framework/kv'
import { EffectSimulationType } from '#game/constants/effects'
import { gb } from '#game/gb'
import type { AttackKind } from '../_FighterBase'
import { Channel } from '../shared/Channel'
import { Channelling } from '../shared/Channelling'
import { launch } from '../shared/shots'

const OMEN = 'Fight/Effects/Common/BossOmen'

/** Moments of a skill's steps and its end in ms, and how much faster than drawn its clip plays. */
export type SkillTimes = [steps: number[], end: number, pace?: number]

/**
 * Waits at the end of a chapter. Its attacks follow the order that the table gives: 0 is the normal attack, 1 the first
 * skill, anything else the second. Red ground shows where a skill will strike.
 */
export abstract class GreatBoss extends Channelling {
  execOrder: number[] = []
  attackTimes = 0 // index of the next attack in the order
  protected ultimateShootPoint: Vec3 = { x: 0, y: 0, z: 0 }

  protected readonly omen = new Channel(this)
  protected readonly trail = new Channel(this)

  /** Of the first (0) or second (1) skill. */
  protected abstract skillTimes(slot: 0 | 1): SkillTimes
  /** A skill begins: the boss chooses its place and shows the omen. */
  protected prepare(_slot: 0 | 1): void {}

  override onEntityCreate(args: EntityArgs): void {
    super.onEntityCreate(args)
    this.execOrder = gb.Database.monster.getExecOrder(args.id ?? '') ?? []
  }

  override makeAttack(timeline: AttackTimeline, _kind: AttackKind): void {
    const entry = this.execOrder[this.attackTimes++]
    if (this.attackTimes >= this.execOrder.length) this.attackTimes = 0
    if (entry === 0) super.makeAttack(timeline, AttackType.Normal)
    else this.use(entry === 1 ? 0 : 1)
  }
  private use(slot: 0 | 1): void {
    super.makeAttack(this.clampSkillTime(...this.skillTimes(slot)), slot ? AttackType.Skill2 : AttackType.Skill1)
    if (!fight.mode.idle) this.prepare(slot) // the idle fight knows no skills
  }

  // ── what skills are made of ──

  /** Red ground that is full when the blow lands, `ms` from now. */
  protected warn(ms: number, look: Partial<EffectSettings>, prefab = OMEN): void {
    this.omen.end()
    const custom = { speedRatio: 1000 / ms }
    this.omen.glow(prefab, { follow: false, simulation: EffectSimulationType.ByFightSpeed, custom, ...look }, 'Omen')
  }
  protected ahead(): Vec3 {
    return { x: 0, y: this.angle, z: 0 }
  }
  /** On the ground below a fire point; the boss's own place as long as its figure isn't there. */
  protected below(firePoint: number): Vec3 {
    const { x, z } = this.firePoint[firePoint]?.worldPos ?? this
    return { x, y: 0, z }
  }
  /** Where a circle catches most heroes; range and radius in grid units. */
  protected crowd(range: number, radius: number): Vec3 {
    const [x, z] = this.getXZCoorWhichIncludeMostTarget(hGridToMeter(range), hGridToMeter(radius))
    return { x, y: 0, z }
  }
  /** Chooses where the second skill will land, by its range and radius. */
  protected aim(): Vec3 {
    const [range, radius] = this.skillAttr(1) as [number, number]
    this.ultimateShootPoint = this.crowd(range, radius)
    return this.ultimateShootPoint
  }
  /** The normal attack of those who stay away. */
  protected throwOne(key: EntityKey, prefab: string): void {
    if (!this.firePoint.length) return
    const from = this.getWorldFirePoint(0)
    const dir = kv.util.lookAtPos(from, this.targetPos)
    const duration = gb.Database.fight_config.getBulletFlyTimeLimit()
    launch(this, key, this.getOriginRadius() / 2.5, { prefab, ...from, dir, speed: this.bulletSpeed, duration })
    this.audioByKey('atk')
  }
  override audioByKey(key: string, limit = 2): void {
    super.audioByKey(key, limit)
  }

  protected override breakOff(): void {
    super.breakOff()
    this.omen.end()
    this.trail.end()
  }
  /** The order begins anew in each level; the maze is one long level. */
  override onLevelFinished(): void {
    super.onLevelFinished()
    if (!fight.mode.walked) this.attackTimes = 0
  }
}
