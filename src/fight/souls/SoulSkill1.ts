import { Buff } from '#fight/runtime/combat/Buff'
import { AttackType, BuffCategory, BuffType } from '#fight/runtime/enums'
import { SoulRule } from './SoulRule'

/** Badly hurt for the first time, he heals for some seconds. */
export default class SoulSkill1 extends SoulRule {
  onDamage(): void {
    const [share, ticks, value] = this.attr as [number, number, number]
    this.once(() => this.isBelow(share) && this.heal(Math.floor(ticks), value))
  }
  private heal(layer: number, value: number): void {
    const { fighter, source } = this
    fighter.autoHeal(
      new Buff({
        ...source,
        type: BuffType.Heal,
        category: BuffCategory.ConstantDamageLayer,
        attackType: AttackType.Skill1,
        interval: 1000,
        layer,
        value,
        releaserAttribute: fighter.attribute.snapshot(),
      }),
    )
  }
}
