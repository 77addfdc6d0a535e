/*
 * Picks the foremost foe when it appears, stands behind him, and curses that same foe 633 ms into
 * the attack. `target` carries the choice from one step to the other.
 */
import { lasting } from '#fight/effects/bullets/afflictions'
import { entities } from '#fight/runtime/Entity'
import { BuffType } from '#fight/runtime/enums'
import { RestingPet } from './kinds'

/** Curses whoever is farthest ahead: all harm hurts him more. */
class MoXie extends RestingPet {
  protected override readonly rest = 2
  protected override readonly luck = 3

  protected override appear(): boolean {
    this.target = this.getFrontMostTarget()
    if (this.target) this.createBehideTarget(this.target)
    return !!this.target
  }
  protected override doSkill(): void {
    this.makeAttack(
      [
        [300, () => this.gather('YeMo/YeMoGlow')],
        [633, () => this.curseTarget()],
      ],
      1133,
    )
  }
  private curseTarget(): void {
    const { target } = this
    // He may have died since he was chosen; the curse is then dropped and no other foe is sought.
    if (!target?.isAlive()) return
    const [duration, value] = this.skill1Attr as [number, number]
    const { x, y, z } = target.getCenter()
    const place = { pos: { x, y, z: z + 0.2 }, offset: { x: 0, y, z: 0.2 } }
    this.showOn(target, 'MoXie/MoXieCurse', 5, place)
    // Each later skill replaces one number. The first skill lists the duration first, but the buff
    // takes the value first.
    const curse = [this.skill5Attr?.[0] ?? value, this.skill3Attr?.[0] ?? duration]
    target.curse(lasting(this, BuffType.Curse, curse))
    this.audioByKey('ult')
  }
}
entities({ moXie: MoXie })
