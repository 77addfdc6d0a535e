/*
 * Strikes the foe that a friend's blow has singled out, then may send a chain on to others.
 * `strike` deals the first damage and may stun, while `leap` finds the next foe and hands the rest
 * to a chain bullet, which carries the skill numbers and the list of those already struck.
 */
import { burst } from '#fight/effects/play'
import { FightCalc } from '#fight/runtime/combat/FightCalc'
import { HitParam } from '#fight/runtime/combat/hits'
import { fight } from '#fight/runtime/current'
import { entities } from '#fight/runtime/Entity'
import { AttackType, DamageType } from '#fight/runtime/enums'
import { hGridToMeter } from '#fight/runtime/field/grid'
import type { _FighterBase } from '../_FighterBase'
import { launch } from '../shared/shots'
import { RestingPet } from './kinds'
import { stunWithLuck } from './stunWithLuck'

const EFFECTS = 'Fight/Effects/Pet/ShanDianMao/ShanDianMao'
const LEAPS_AFTER = 300 // ms

/** Lightning strikes whom a friend has struck, and leaps on. The cat itself stays away, so it waits for no other pet. */
class ShanDianMao extends RestingPet {
  protected override readonly comesWith = 'blows'
  protected override readonly luck = 1

  override canAttack(): boolean {
    return true
  }
  protected override doSkill(): void {
    const target = this.target!
    this.calculateAttr()
    // A foe that has died meanwhile takes no damage, but the flash still shows and the chain can
    // still start from where it stands.
    if (target.isAlive()) this.strike(target)
    burst(`${EFFECTS}Lighting`, target.getFoot(), 2 * hGridToMeter(5), { component: 'XuShuStoneExp' })
    this.audioByKey('ult')
    if (this.skill5Attr) this.leap(target, this.skill5Attr)
  }
  private strike(target: _FighterBase): void {
    const damage = FightCalc.attack(this, target, AttackType.Pet, { multiple: this.skill1Attr![2] })
    target.hit(damage, DamageType.Ranged, this, HitParam.getParam(target, this, HitParam.lowForce), 0.1)
    stunWithLuck(this, target, this.skill3Attr)
  }
  private leap(from: _FighterBase, numbers: number[]): void {
    const [times, , reach] = numbers as [number, number, number]
    // The struck foe is excluded, otherwise it would be the closest to itself. With nobody else in
    // reach the chain ends here.
    const toTarget = fight.getClosestTarget(from.getFoot(), hGridToMeter(reach), [from.entityId], this.foes())
    if (!toTarget) return
    // The first strike is already in `targets`, and the count starts at 1 with `times` as its
    // limit.
    launch(this, 'shanDianMaoChain', 0, {
      prefab: `${EFFECTS}LightingChian`,
      hitPrefab: `${EFFECTS}LightingHit`,
      duration: LEAPS_AFTER,
      toTarget,
      targets: [from.entityId],
      fromPos: from.getCenter(),
      currentTime: 1,
      maxTime: times,
      bulletAttackType: AttackType.Pet,
      attr: this.skill1Attr!,
      attr2: this.skill3Attr,
      attr3: numbers,
    })
  }
}
entities({ shanDianMao: ShanDianMao })
