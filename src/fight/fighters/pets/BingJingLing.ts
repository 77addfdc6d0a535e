/*
 * Appears only while some friend has a debuff, and 933 ms into its attack removes them all.
 */
import { entities } from '#fight/runtime/Entity'
import { RestingPet } from './kinds'

/** Frees the whole side from all that weakens it. */
class BingJingLing extends RestingPet {
  protected override appear(): boolean {
    return this.friends().some(friend => friend.hasDebuffs()) && this.createBehideOfPlayer()
  }
  protected override doSkill(): void {
    this.makeAttack(
      [
        [300, () => this.gather('MengMa/MengMaGlow')],
        [933, () => this.dispel()],
      ],
      1633,
    )
  }
  private dispel(): void {
    // Looks again instead of relying on `appear`, since debuffs can change in between. Only
    // friends freed here get energy.
    for (const friend of this.friends().filter(friend => friend.hasDebuffs())) {
      friend.removeDebuffs()
      if (this.skill3Attr) friend.healEnergy(this.skill3Attr[0]!, true, true)
    }
    this.audioByKey('ult')
  }
}
entities({ bingJingLing: BingJingLing })
