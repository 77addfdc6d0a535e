import { showAround } from '#fight/fighters/base/around'
import { isCrowded } from '#fight/fighters/base/ranged'
import { hittable } from '#fight/fighters/shared/hittable'
import { CollisionHelper } from '#fight/runtime/combat/CollisionHelper'
import { FightCalc } from '#fight/runtime/combat/FightCalc'
import { HitParam } from '#fight/runtime/combat/hits'
import { fight } from '#fight/runtime/current'
import { DamageType } from '#fight/runtime/enums'
import { hGridToMeter } from '#fight/runtime/field/grid'
import { random } from '#fight/runtime/random'
import { SoulRule } from './SoulRule'

/** Whenever he has taken enough harm, it bursts out of him: those around are hurt and slowed. */
export default class SoulSkill2 extends SoulRule {
  onDamage(dealt: number): void {
    const { status, fighter } = this
    status.maxHp ??= fighter.attribute.maxHp
    status.damage = (status.damage ?? 0) + Math.abs(dealt)
    if (status.damage < status.maxHp * this.attr[0]!) return
    status.maxHp = fighter.attribute.maxHp
    status.damage = 0 // what was too much is lost
    this.burst()
  }
  private burst(): void {
    const { fighter } = this
    const [, share, seconds, grids, slower] = this.attr as [number, number, number, number, number]
    const area = { ...fighter.getFoot(), radius: hGridToMeter(grids) }
    const targets = hittable(fighter.type, fighter.attackType, body => CollisionHelper.isSphereCollider(area, body))
    const delay = isCrowded(fighter, targets) ? 0.3 : 0
    for (const target of targets) {
      const damage = FightCalc.attackByValue(fighter.attribute.maxHp * share, target.attribute, fighter.attribute)
      const away = HitParam.getParamByPos(target, fighter, HitParam.lowForce)
      target.hit(damage, DamageType.Ranged, fighter, away, delay && delay * random())
    }
    fighter.rangeSlowDown(slower, seconds * 1000, targets)
    showAround(fighter, 'Fight/Effects/Common/WarriorImpact', { size: 2 * area.radius, follow: false })
    fight.presentation.showSphere(area, area.radius)
  }
}
