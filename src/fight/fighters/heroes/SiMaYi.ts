/*
 * Gains energy with each normal shot and takes it from a foe with the ultimate. The normal attack
 * may add a sword from the relic, by chance and at the place of the target. The ultimate chooses
 * its place at the first step and strikes it at the second, so foes can leave or enter the circle
 * in between.
 */
import type { Vec3 } from '#engine'
import { CollisionHelper } from '#fight/runtime/combat/CollisionHelper'
import { HitParam } from '#fight/runtime/combat/hits'
import { fight } from '#fight/runtime/current'
import { entities } from '#fight/runtime/Entity'
import { AttackType, DamageType } from '#fight/runtime/enums'
import { hGridToMeter } from '#fight/runtime/field/grid'
import { chance } from '#fight/runtime/random'
import { EffectSimulationType } from '#game/constants'
import { showAround } from '../base/around'
import { Hero } from '../shared/Hero'
import { hittable } from '../shared/hittable'
import { crowdedPlace, headingToFoes, launch, shoot } from '../shared/shots'

const EFFECTS = 'Fight/Effects/Hero/SiMaYi/SiMaYi'

/** Every shot feeds his energy. With his relic, a sword falls on his target now and then. */
export class SiMaYi extends Hero {
  /**
   * Written by step 0 and read by blast() at step 1.
   */
  private ultimatePos: Vec3 = { x: 0, y: 0, z: 0 }

  override doNormalAttack(): void {
    if (!this.firePoint.length) return
    shoot(this, 'daqiaoBullet', `${EFFECTS}Bullet`)
    // In these modes the shot is all: no energy and no sword.
    if (fight.mode.idle || fight.mode.dealt) return
    // A share of what an attack is worth: actEnergy 20 and a skill value of 0.5 give 10.
    this.healEnergy(this.actEnergy * this.skillAttr(0)[0]!, false, true)
    const relic = this.relicAttr()
    // The target is asked for again, because doRelicAttack() reads its position without a check.
    if (relic && this.target?.isAlive() && chance(relic[0]!)) this.doRelicAttack(relic)
  }
  doRelicAttack([, , grids, falls, multiple]: number[]): void {
    // The position is taken now, and on the ground, so the sword falls where the target stood at
    // the shot.
    const { x, z } = this.target!
    launch(this, 'siMaYiSword', hGridToMeter(grids!), {
      prefab: `${EFFECTS}Relic`,
      x,
      y: 0,
      z,
      angle: headingToFoes(this),
      attackTypes: this.attackType,
      damageDuration: falls,
      multiple,
    })
    this.audioRelic()
  }

  protected override ultimateTimes(): [number[], number] {
    return [[0, 667], 1433]
  }
  override doSkillAttack2(index: number): void {
    const [range, grids] = this.skillAttr(1) as [number, number]
    const radius = hGridToMeter(grids)
    if (index > 0) {
      this.blast(radius)
      return
    }
    this.ultimatePos = crowdedPlace(this, range, radius)
    const simulation = EffectSimulationType.ByFightSpeed
    showAround(this, `${EFFECTS}Skill02`, { pos: this.ultimatePos, size: 1.7 * radius, follow: false, simulation })
    this.audioUltimate()
  }

  /** Whoever has most energy loses it. */
  private blast(radius: number): void {
    const circle = { ...this.ultimatePos, radius }
    const touched = hittable(this.type, this.skillLayers(1), body => CollisionHelper.isSphereCollider(circle, body))
    // Only one foe loses energy. The comparison starts at 0 and is strict, so nobody is picked if
    // all are empty, and the first wins a tie: of 30, 80 and 80 it is the second.
    let richest = null
    for (const { attribute } of touched) if (attribute.energy > (richest?.energy ?? 0)) richest = attribute
    richest?.updateEnergy(0)
    // Handed over through the field, as the attack below gets null for a single target. The energy
    // is gone before the damage is dealt.
    this.targets = touched
    this.doRangeAttack(null, AttackType.Skill2, DamageType.Ranged, this.ultimatePos, HitParam.mediumForce)
    this.audioByKey('ult1')
  }
}
entities({ siMaYi: SiMaYi })
