/*
 * Schedules a row of fireballs within one attack, each choosing its own target at random when its
 * turn comes. `doSkill` fixes the number and the moments, `dropFire` looks for foes near the pet
 * and launches, and the last ball also ends the channel.
 */
import { CollisionHelper } from '#fight/runtime/combat/CollisionHelper'
import { entities } from '#fight/runtime/Entity'
import { AttackType } from '#fight/runtime/enums'
import { hGridToMeter } from '#fight/runtime/field/grid'
import { between } from '#fight/runtime/random'
import { kv } from '#framework/kv'
import { gb } from '#game/gb'
import { hittable } from '../shared/hittable'
import { launch } from '../shared/shots'
import { RestingPet } from './kinds'

const FIRST = 600 // ms
const AFTER_LAST = 300

/** Lets fireballs rain on all around. */
class HuoFa extends RestingPet {
  protected override readonly comesWith = 'blows'
  protected override readonly rest = 1
  protected override readonly luck = 2

  protected override appear(): boolean {
    return this.createInFrontOfEnemy()
  }
  protected override doSkill(): void {
    this.calculateAttr()
    const [balls, , , , , , gap] = this.skill1Attr as number[]
    // The third skill replaces the number of balls. It has to be at least 1, because the end of
    // the attack is taken from the last moment.
    const count = this.skill3Attr?.[0] ?? balls!
    // Three balls with a gap of 200 fall at 600, 800 and 1000 ms, and the attack ends at 1300.
    const moments = Array.from({ length: count }, (_, i) => FIRST + i * gap!)
    this.makeAttack(
      [
        [300, () => this.gather('HuoFa/HuoFaGlowCenter', { others: 'HuoFa/HuoFaGlowHand' })],
        ...moments.map((time, i) => [time, () => this.dropFire(i === count - 1)] as const),
      ],
      moments.at(-1)! + AFTER_LAST,
    )
  }

  private dropFire(isLast: boolean): void {
    const [, , , reach, grids, speed, , multiple] = this.skill1Attr as number[]
    const circle = { ...this.showPos, radius: hGridToMeter(reach!) }
    // Searched anew for each ball, so foes that have died or moved since the last one are judged
    // as they are now.
    const near = hittable(this.type, this.skill1TargetType, body => CollisionHelper.isSphereCollider(circle, body))
    const target = kv.util.arrayChoice(near)
    // Must come before the return below, or the channel would stay open when the last ball finds
    // nobody.
    if (isLast) this.channel.end()
    if (!target) return
    // Falls from 15 to 20 up and as much as 2 to either side, yet tracks the chosen target.
    launch(this, 'huoFaBullet', hGridToMeter(grids!), {
      prefab: 'Fight/Effects/Pet/HuoFa/HuoFaBullet',
      x: target.x + between(-2, 2),
      y: between(15, 20),
      z: target.z + between(-2, 2),
      speed,
      duration: gb.Database.fight_config.getBulletFlyTimeLimit(),
      tracingTarget: target,
      continueMoving: true,
      targetPosType: 1,
      ignoreY: false,
      targetTypes: this.skill1TargetType,
      bulletAttackType: AttackType.Pet,
      fightCalcParam: { multiple },
      certain: !!this.skill5Attr,
      certainAttr: this.skill5Attr,
    })
    this.audioByKey('ult')
  }
}
entities({ huoFa: HuoFa })
