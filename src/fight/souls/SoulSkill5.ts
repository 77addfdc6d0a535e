import { FightCalc } from '#fight/runtime/combat/FightCalc'
import { HitParam } from '#fight/runtime/combat/hits'
import type { NetSyncEntity } from '#fight/runtime/entity/NetSyncEntity'
import { AttackType, DamageTextType, DamageType } from '#fight/runtime/enums'
import { RestingRule } from './SoulRule'

/** Strikes a weakened enemy once more. */
export default class SoulSkill5 extends RestingRule {
  protected rest = () => this.attr[2]!

  onAttack(target: NetSyncEntity): void {
    const { fighter } = this
    const [share, multiple] = this.attr as [number, number]
    const { hp, maxHp } = target.attribute
    if (!target.isAlive() || hp >= maxHp * share || !this.isReady) return
    this.restart()
    const damage = FightCalc.attack(fighter, target, AttackType.Soul, { multiple })
    const away = HitParam.getParam(target, fighter, HitParam.lowForce)
    target.hit(damage, DamageType.SoulExtra, fighter, away, 0.1, DamageTextType.Extra)
  }
}
