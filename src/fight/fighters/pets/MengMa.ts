/*
 * Shields every friend once, with a light that flies ahead of the shield. The light leaves at 564
 * ms and the shields follow at 864. With the fifth skill each shield carries a callback that
 * grants its bearer more attack once it has held long enough.
 */
import { lasting } from '#fight/effects/bullets/afflictions'
import type { Shield } from '#fight/runtime/combat/Shield'
import { fight } from '#fight/runtime/current'
import { entities } from '#fight/runtime/Entity'
import { BuffType } from '#fight/runtime/enums'
import { OncePet } from './kinds'

const FLIES = 300 // ms that the light takes

/** Begins the fight with a shield for everybody. Whoever keeps it long enough grows stronger. */
class MengMa extends OncePet {
  override checkStatus(): void {
    this.help()
  }
  protected override appear(): boolean {
    return this.createBehideOfPlayer()
  }
  protected override doSkill(): void {
    this.makeAttack(
      [
        [300, () => this.gather('MengMa/MengMaGlow')],
        [564, () => this.sendLight()],
        [564 + FLIES, () => this.shieldAll()],
      ],
      1333,
    )
  }
  private sendLight(): void {
    // The flight is given in seconds and divided by the speed of the fight: at double speed 300 ms
    // become 0.15 s.
    const { x, z } = this.showPos
    for (const friend of this.friends())
      fight.presentation.showCommonEffect('Fight/Effects/Common/CommonPath', 'CommonPath', {
        pos: { x, y: 1.5, z },
        to: friend.getCenter(),
        duration: FLIES / 1000 / fight.speed,
        color: '#AEDEFF',
      })
    this.audioByKey('ult')
  }
  private shieldAll(): void {
    const [share, duration] = this.skill1Attr as [number, number]
    const look = ['Fight/Effects/Hero/HuangYueYing/HuangYueyingShield', 'HuangYueyingShield'] as const
    // Stays undefined without the fifth skill, and the shields then get no callback.
    const strengthen = this.skill5Attr && ((shield: Shield) => this.strengthen(shield))
    for (const friend of this.friends()) {
      // A share of each friend's own full life: 0.1 of 1000 absorbs 100. The third skill replaces
      // the share.
      const absorbed = friend.attribute.maxHp * (this.skill3Attr?.[0] ?? share)
      friend.addShield(this.entityId, absorbed, duration, ...look, strengthen)
    }
  }
  /** Every turn, as long as the shield holds. */
  private strengthen(shield: Shield): void {
    const [holds, duration, value] = this.skill5Attr as [number, number, number]
    // `duration` is what remains, so the difference is the time held: 8000 less 5000 makes 3000.
    if (shield.maxDuration - shield.duration < holds) return
    // Without this the attack would be raised again on each later turn.
    shield.removeCallBack()
    shield.target.attackUp(lasting(this, BuffType.AttackUp, [value, duration]))
  }
}
entities({ mengMa: MengMa })
