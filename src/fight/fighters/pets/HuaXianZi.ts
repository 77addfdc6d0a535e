/*
 * Gives every friend an attack speed buff 800 ms into its attack. The first skill supplies
 * strength and duration, and later skills override them one by one.
 */
import { lasting } from '#fight/effects/bullets/afflictions'
import { entities } from '#fight/runtime/Entity'
import { BuffType } from '#fight/runtime/enums'
import { RestingPet } from './kinds'

/** Sprinkles petals: the whole side strikes faster. */
class HuaXianZi extends RestingPet {
  protected override readonly comesWith = 'blows'
  protected override readonly rest = 2
  protected override readonly luck = 3

  protected override appear(): boolean {
    return this.createBehideOfPlayer()
  }
  protected override doSkill(): void {
    this.makeAttack(
      [
        [300, () => this.gather('HuaXianZi/HuaXianZiGlow', { size: 0.75 })],
        [800, () => this.sprinkle()],
      ],
      1300,
    )
  }
  private sprinkle(): void {
    const [value, duration] = this.skill1Attr as [number, number]
    // The other skills replace a number, they do not add to it: [0.2, 3000] with a third skill of
    // [5000] becomes [0.2, 5000]. The order must stay value, then duration.
    const blessing = [this.skill5Attr?.[0] ?? value, this.skill3Attr?.[0] ?? duration]
    for (const friend of this.friends()) {
      friend.attackSpeedUp(lasting(this, BuffType.AttackSpeedUp, blessing))
      this.showOn(friend, 'HuaXianZi/HuaXianZiEffect', 2.5)
    }
    this.audioByKey('ult')
  }
}
entities({ huaXianZi: HuaXianZi })
