/*
 * Shoots a bullet as the normal attack and starts a storm of lightning as the ultimate. The attack
 * steps only light the glow and create the storm with its first bolt; after that the turn frames
 * drive it by its own clock, independent of the attack that began it. The storm object holds the
 * whole progress, and null means that there is none. Each way out goes through endStorm(), which
 * also ends the glow.
 */
import { turnMs } from '#fight/runtime/clocks'
import { CollisionHelper } from '#fight/runtime/combat/CollisionHelper'
import { FightCalc } from '#fight/runtime/combat/FightCalc'
import { HitParam } from '#fight/runtime/combat/hits'
import { fight } from '#fight/runtime/current'
import { entities } from '#fight/runtime/Entity'
import type { NetSyncEntity } from '#fight/runtime/entity/NetSyncEntity'
import { AttackType, DamageType } from '#fight/runtime/enums'
import { hGridToMeter } from '#fight/runtime/field/grid'
import { kv } from '#framework/kv'
import { showAround } from '../base/around'
import { girth } from '../shared/archery'
import { Hero } from '../shared/Hero'
import { hittable } from '../shared/hittable'
import { shoot } from '../shared/shots'

const EFFECTS = 'Fight/Effects/Hero/LeiShen/LeiShen'
const BOLT = 5 // grid units around whom it strikes

/** Whom he hits carries current, and suffers more from everybody. Then lightning strikes one after another around him. */
export class LeiShen extends Hero {
  /**
   * elapse and next are both counted from the start of the storm, so next is a point in time and
   * not a time left to wait.
   */
  private storm: { elapse: number; strikes: number; next: number } | null = null // ms

  override doNormalAttack(): void {
    shoot(this, 'leiShenBullet', `${EFFECTS}Bullet`, { skill: this.skillAttr(0) }, girth(this) / 2)
  }

  protected override ultimateTimes(): [number[], number] {
    return [[0, 582], 1287]
  }
  override doSkillAttack2(index: number): void {
    if (index === 0) {
      if (this.hitAnchor) this.channel.glow(`${EFFECTS}Body`, { target: this.hitAnchor })
      return
    }
    // A fresh object, so casting again drops what was left of an older storm and counts from zero.
    this.storm = { elapse: 0, strikes: 0, next: 0 }
    this.strikeNext(this.storm)
  }

  /** His storm goes on while he fights again. */
  override onLateTurnFrame(): void {
    super.onLateTurnFrame()
    const { storm } = this
    // A pause stops the storm's clock too, so no bolts pile up meanwhile.
    if (!storm || !this.isAlive() || fight.logic.isLogicPause(true, this)) return
    storm.elapse += turnMs()
    // One bolt a frame at most: after a very long frame the late ones follow frame by frame.
    if (storm.elapse >= storm.next) this.strikeNext(storm)
  }

  /** The first bolt comes at once, and the second after two intervals. A bolt that finds nobody counts, too. */
  private strikeNext(storm: { strikes: number; next: number }): void {
    const [grids, strikes, gap, multiple] = this.skillAttr(1) as [number, number, number, number]
    // Measured anew for each bolt, so the circle moves along with him.
    const circle = { ...this.getFoot(), radius: hGridToMeter(grids) }
    const near = hittable(this.type, this.skillLayers(1), body => CollisionHelper.isSphereCollider(circle, body))
    const target = kv.util.arrayChoice(near)
    if (target) this.strike(target, multiple)
    storm.strikes++
    // With a gap of 500 and 4 strikes, the bolts come at 0, 1000, 1500 and 2000 ms. After the
    // first one strikes is 1, so next is 2 * 500.
    storm.next = (storm.strikes + 1) * gap
    if (storm.strikes >= strikes) this.endStorm()
  }
  private strike(target: NetSyncEntity, multiple: number): void {
    const damage = FightCalc.attackByAttr(this.attribute, target.attribute, AttackType.Skill2, { multiple })
    target.hit(damage, DamageType.Ranged, this, HitParam.getParamByPos(target, this, HitParam.lowForce))
    // The damage goes to the one target alone; BOLT only sets the size of the picture.
    const look = { component: 'XuShuStoneExp', pos: target.getFoot(), size: 2 * hGridToMeter(BOLT), follow: false }
    showAround(this, `${EFFECTS}Lightning`, look)
    this.audioUltimate()
  }

  private endStorm(): void {
    // Works without a storm as well, so the hooks below can call it unasked.
    this.storm = null
    this.channel.end()
  }
  override onControl(): void {
    super.onControl()
    this.endStorm()
  }
  override onDead(killer: NetSyncEntity | null, param: HitParam): void {
    this.endStorm()
    super.onDead(killer, param)
  }
  override onLevelFinished(): void {
    this.endStorm()
    super.onLevelFinished()
  }
}
entities({ leiShen: LeiShen })
