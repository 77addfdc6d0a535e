/*
 * Turns the deaths of foes into a single wide shot that crosses the field. The count stands in
 * petStatus and so outlives a level; a kill raises it and tries to help at once, and checkStatus
 * tries again on later turns. When the pet does come, the count starts over.
 */
import { entities } from '#fight/runtime/Entity'
import { AttackType } from '#fight/runtime/enums'
import { hGridToMeter } from '#fight/runtime/field/grid'
import { launch } from '../shared/shots'
import { _PetBase, type Blow } from './_PetBase'
import { setCount } from './status'

/** Counts fallen foes. After enough of them it sends a dark moon over the field. */
class YeMo extends _PetBase {
  protected override readonly kind = 'count'

  setDefaultPetStatus(): void {
    const [countMax] = (this.skill3Attr ?? this.skill1Attr) as [number]
    this.petStatus = { countMax }
    setCount(this, 0)
  }
  override onKillEnemy({ target }: Blow): void {
    // Without the first skill petStatus was never given a count, so there is nothing to add to.
    if (!this.skill1Attr || this.isSameSide(target)) return
    setCount(this, this.petStatus.count! + 1)
    this.help()
  }
  /** Another pet may have been at work when the last one fell. */
  override checkStatus(): void {
    this.help()
  }
  protected override isReady(): boolean {
    return super.isReady() && this.petStatus.count! >= this.petStatus.countMax!
  }
  protected override appear(): boolean {
    return this.createBehideOfPlayer()
  }
  protected override doSkill(): void {
    this.calculateAttr()
    this.makeAttack(
      [
        [300, () => this.gather('YeMo/YeMoGlow')],
        [564, () => this.sendMoon()],
      ],
      633,
    )
  }
  protected override spend(): void {
    // Surplus is not carried over: with 9 fallen where 7 are needed, the count is 0 again. This
    // runs right after doSkill, before the moon leaves at 564 ms, so foes who fall from then on
    // count towards the next one.
    setCount(this, 0)
  }

  private sendMoon(): void {
    // Place 0 is the number of foes needed. The shot gets half of wide as its radius and flies for
    // far / speed seconds: 30 at a speed of 15 makes 2000 ms.
    const [, wide, speed, far, multiple] = this.skill1Attr as [0, number, number, number, number]
    launch(this, 'yeMoSlash', hGridToMeter(wide) / 2, {
      prefab: 'Fight/Effects/Pet/YeMo/YeMoSlash',
      ...this.getWorldFirePoint({ y: 0.825, z: 0.863 }),
      speed,
      angle: this.heading,
      duration: (far / speed) * 1000,
      multiple,
      attackTypes: this.skill1TargetType,
      affectOnce: true,
      inAnim: 'yemo_slash_big_in',
      outAnim: 'yemo_slash_big_out',
      skill5Attr: this.skill5Attr,
      bulletAttackType: AttackType.Pet,
    })
    this.audioByKey('ult')
  }
}
entities({ yeMo: YeMo })
