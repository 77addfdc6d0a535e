/*
 * Brings a fallen friend back to life when the event of a death that can be undone arrives. The
 * friend is handed to help, which keeps him as target for appear and doSkill; spend then decides
 * whether the pet rests or is done for the fight.
 */
import { entities } from '#fight/runtime/Entity'
import { EffectSimulationType } from '#game/constants/effects'
import type { _FighterBase } from '../_FighterBase'
import { OncePet } from './kinds'
import { enterCD } from './status'

/** Helps a fallen friend up; later, with its last skill, one more. It waits for no other pet. */
class TianShi extends OncePet {
  override setDefaultPetStatus(): void {
    const rest = this.skill5Attr?.[0] ?? 0
    // The key disabled must be there even while it is false: onEntityCreate resets a record that
    // lacks it.
    this.petStatus = { disabled: false, cding: false, cd: rest, cdMax: rest, count: 0 }
  }
  override onEntityDeadCanRevive(fighter: _FighterBase): void {
    if (this.isSameSide(fighter)) this.help(fighter)
  }
  override canAttack(): boolean {
    return true
  }
  protected override appear(): boolean {
    this.createBehideTarget(this.target!)
    return true
  }
  protected override doSkill(): void {
    const friend = this.target!
    const [ratio] = (this.skill3Attr ?? this.skill1Attr) as [number]
    const pace = { simulation: EffectSimulationType.ByFightSpeed }
    this.makeAttack(
      [
        [0, () => this.showOn(friend, 'TianShi/TianShiEffect1', 3, pace)],
        [300, () => this.gather('TianShi/TianShiGlow', { speed: 0.75 })],
        [1189, () => friend.doAngleRevive(ratio)],
      ],
      1633,
    )
  }
  protected override spend(): void {
    const { petStatus: status, skill5Attr } = this
    // With the fifth skill the first use finds count 0, sets it to 1 and starts a rest. The second
    // finds 1 and disables the pet.
    if (!skill5Attr || status.count) {
      super.spend()
      return
    }
    status.count = 1
    enterCD(this, skill5Attr[0]!)
  }
}
entities({ tianShi: TianShi })
