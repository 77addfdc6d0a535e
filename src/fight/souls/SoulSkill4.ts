import { Buff } from '#fight/runtime/combat/Buff'
import { BuffType } from '#fight/runtime/enums'
import { SoulRule } from './SoulRule'

/** Badly hurt for the first time, he strikes faster for a while. */
export default class SoulSkill4 extends SoulRule {
  onDamage(): void {
    const [share, seconds, value] = this.attr as [number, number, number]
    const faster = { ...this.source, type: BuffType.AttackSpeedUp, value, duration: seconds * 1000 }
    this.once(() => this.isBelow(share) && this.fighter.attackSpeedUp(new Buff(faster)))
  }
}
