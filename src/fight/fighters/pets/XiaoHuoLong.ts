/*
 * Fills in the fire for BreathingPet: the clips, the place of the mouth and the burn that a struck
 * foe carries on. The base class sets the times and calls inhale, exhale and afflict from its
 * steps.
 */
import { layers } from '#fight/effects/bullets/afflictions'
import { entities } from '#fight/runtime/Entity'
import { AttackType, BuffType } from '#fight/runtime/enums'
import type { _FighterBase } from '../_FighterBase'
import { BreathingPet } from './breath'
import { leaveGround } from './leaveGround'

/** Breathes fire. Whoever burns to death leaves the ground burning. */
class XiaoHuoLong extends BreathingPet {
  /**
   * The mouth is scaled with the model: at showScale 3 the fire starts 2.505 m up and 3.6 m ahead
   * of showPos.
   */
  protected override readonly breath = {
    effect: 'XiaoHuoLong/XiaoHuoLongFire',
    mouth: { y: 0.835, z: 1.2 },
    begins: 630,
  }

  protected override inhale(): void {
    this.gather('XiaoHuoLong/XiaoHuoLongGlow', { clip: 'AttackStart' })
  }
  protected override exhale(tick: number, isLast: boolean): void {
    if (tick === 0) this.switchAnim('AttackLoop')
    // A single breath switches both clips in a row. This one has to come second, so that the loop
    // doesn't replace the end.
    if (isLast) this.switchAnim('AttackEnd')
    super.exhale(tick, isLast)
  }
  protected override afflict(target: _FighterBase): void {
    // Places 0 to 6 of the first skill belong to rest, luck and the breath itself; the numbers of
    // the burn start at 7.
    const burn = layers(this, BuffType.Burn, this.skill1Attr!.slice(7), AttackType.Pet)
    burn.postMultiple = this.skill3Attr?.[0] ?? 1
    target.burn(burn)
  }
  override onEntityBurnToDead(fighter: _FighterBase): void {
    if (leaveGround(this, 'fireArea', fighter)) this.audioByKey('relic', 1)
  }
}
entities({ xiaoHuoLong: XiaoHuoLong })
