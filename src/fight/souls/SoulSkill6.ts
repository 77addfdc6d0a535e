import { Buff } from '#fight/runtime/combat/Buff'
import { fight } from '#fight/runtime/current'
import { BuffType } from '#fight/runtime/enums'
import { SoulRule } from './SoulRule'

/** Each kill makes him faster and heals him. */
export default class SoulSkill6 extends SoulRule {
  onKillEnemy(): void {
    const { fighter } = this
    if (fight.logic.isLogicPause(true, fighter)) return
    const [seconds, value, share] = this.attr as [number, number, number]
    const faster = { ...this.source, type: BuffType.AttackSpeedUp, value, duration: seconds * 1000 }
    fighter.attackSpeedUp(new Buff(faster))
    this.healShare(share)
  }
}
