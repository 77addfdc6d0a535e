import { entities } from '#fight/runtime/Entity'
import type { Blow } from './_PetBase'
import { OncePet } from './kinds'

const SEEN = 633 // ms until its shield shows

/** Holds its hand over a friend who would die: for a while nothing harms him. It waits for no other pet. */
class YanMo extends OncePet {
  override holyShield(): number {
    return this.isReady() ? (this.skill3Attr ?? this.skill1Attr)![0]! : 0
  }
  override onDeadlyDamage({ target }: Pick<Blow, 'target'>): void {
    if (this.isSameSide(target)) this.help(target)
  }
  override canAttack(): boolean {
    return true
  }
  protected override appear(): boolean {
    this.createBehideTarget(this.target!)
    return true
  }
  protected override doSkill(): void {
    const duration = this.holyShield() // it is spent in a moment
    this.makeAttack(
      [
        [300, () => this.gather('YanMo/YanMoGlow')],
        [SEEN, () => this.showShield(duration - SEEN)],
        [1033, () => this.channel.end()],
      ],
      1133,
    )
    if (this.skill5Attr) this.target!.healEnergy(this.skill5Attr[0]!, true, true)
  }
  /** The harm is kept off already; this one is seen, and ends with the other. */
  private showShield(rest: number): void {
    const friend = this.target!
    if (!friend.isAlive() || rest <= 0) return
    friend.addShield(`${this.entityId}_show`, -1, rest, 'Fight/Effects/Pet/YanMo/YanMoShield', 'YanMoShield')
    this.showOn(friend, 'YanMo/YanMoShieldSummon', 2)
    this.audioByKey('ult')
  }
}
entities({ yanMo: YanMo })
