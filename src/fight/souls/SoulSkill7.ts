import { Buff } from '#fight/runtime/combat/Buff'
import { BuffType } from '#fight/runtime/enums'
import { SoulRule } from './SoulRule'

/** After his ultimate he hits harder for a while. */
export default class SoulSkill7 extends SoulRule {
  onUltimateEnd(): void {
    const [seconds, value] = this.attr as [number, number]
    this.fighter.attackUp(new Buff({ ...this.source, type: BuffType.AttackUp, value, duration: seconds * 1000 }))
  }
}
