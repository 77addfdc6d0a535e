/*
 * Fights with counted blows. Each hit that isn't critical raises one counter until a critical one
 * is sure, and with the relic a second counter makes a smash take the place of a normal attack.
 * useSkill decides on the smash before an attack begins, hitTarget and doSkillAttack1 move the
 * counters, and startOver clears them. The ultimate leaves both alone.
 */
import { ahead } from '#fight/runtime/angles'
import { FightCalc } from '#fight/runtime/combat/FightCalc'
import { HitParam } from '#fight/runtime/combat/hits'
import { fight } from '#fight/runtime/current'
import { entities } from '#fight/runtime/Entity'
import { AttackType, DamageType } from '#fight/runtime/enums'
import { hGridToMeter } from '#fight/runtime/field/grid'
import { NewbieFightFlag } from '#game/constants'
import { gb } from '#game/gb'
import { showAround } from '../base/around'
import { Hero } from '../shared/Hero'
import { strike } from '../shared/strike'

const EFFECTS = 'Fight/Effects/Hero/HuangGai/'
const SURE = { criticalOverrider: 1 }

/**
 * The longer he misses the right spot, the surer he finds it: after some blows without a critical hit the next one is.
 * With his relic he smashes the ground now and then.
 */
export class HuangGai extends Hero {
  /**
   * The smash counts as a blow here, too.
   */
  attackTimes = 0 // hits since the last critical one
  relicAttackTimes = 0 // since the last smash

  protected override useSkill(): boolean {
    const relic = this.relicAttr()
    // With a first relic number of 4, three counted hits are needed and the fourth attack is the
    // smash. Returning false leaves the turn to the normal attack.
    if (!relic || this.relicAttackTimes < relic[0]! - 1) return false
    this.begin(this.clampSkillTime([410], 778), AttackType.Skill1)
    return true
  }
  override skill1(): void {
    this.switchAnim('Skill02', 1.5)
  }

  override doNormalAttack(index: number): void {
    // He faces the place kept for this attack, not the target itself, which may have moved on.
    this.lookAtPos(this.targetPos)
    if (index === 0) {
      this.showSlash()
      // Only a target that is still valid is hit, so a blow that comes too late moves neither
      // counter.
      this.audioAttack()
    } else if (this.isNormalAttackValid(this.target)) this.hitTarget()
  }

  private showSlash(): void {
    fight.presentation.showCommonEffect(`${EFFECTS}HuangGaiSlash`, 'HuangGaiSlash', {
      pos: { x: this.x, y: this.y, z: this.z },
      rot: { x: 0, y: this.angle, z: 0 },
      scale: 2 * this.radius,
      ratio: this.attackClampedTime.ratio,
    })
  }

  private hitTarget(): void {
    const target = this.target!
    const damage = this.isSure()
      ? FightCalc.attack(this, target, AttackType.Skill1, SURE)
      : FightCalc.attack(this, target, AttackType.Normal)
    // The result decides, not the forecast: a critical hit by luck clears the count as a sure one
    // does.
    this.attackTimes = damage.critical ? 0 : this.attackTimes + 1
    // Doesn't run without the relic, so a relic gained later starts from 0.
    if (this.relicAttr()) this.relicAttackTimes++
    target.hit(damage, DamageType.Melee, this, HitParam.getParam(target, this))
  }
  private isSure(): boolean {
    // With 4 as the first skill number this holds from a count of 3 on, and goes on holding until
    // the count is cleared.
    return this.attackTimes >= this.skillAttr(0)[0]! - 1
  }

  /** Smashes the ground where the target stood. */
  override doSkillAttack1(): void {
    const [, reach, push] = this.relicAttr() ?? []
    if (!reach) return
    // Must be read before the counters change: a sure smash sets attackTimes to 0, and asking
    // again below would give another answer.
    const isSure = this.isSure()
    this.relicAttackTimes = 0
    // The smash is one blow, however many it strikes. A count of 1 becomes 2, and a sure one goes
    // back to 0.
    this.attackTimes = isSure ? 0 : this.attackTimes + 1
    const centre = { ...this.targetPos, y: 0 }
    const radius = hGridToMeter(reach)
    const blow = { push: hGridToMeter(push!), force: HitParam.lowForce, param: isSure ? SURE : undefined }
    strike(this, AttackType.Relic, { centre, radius, ...blow })
    showAround(this, `${EFFECTS}HuanggaiExpGround`, { pos: centre, size: 2 * radius, follow: false })
    this.audioRelic()
  }

  protected override ultimateTimes(): [number[], number] {
    return [[616], 1167]
  }
  override doSkillAttack2(): void {
    const [reach, spread, push, multiple] = this.skillAttr(1) as [number, number, number, number]
    // The fan opens from a point one body radius before him, not from his middle. What is drawn
    // uses the same point.
    const centre = ahead(this, this.angle, this.radius)
    const radius = hGridToMeter(reach)
    const blow = { push: hGridToMeter(push), force: HitParam.highForce, param: { multiple } }
    strike(this, AttackType.Skill2, { centre, radius, spread, layers: this.skillLayers(1), ...blow })
    showAround(this, `${EFFECTS}HuangGaiSkill02`, {
      component: 'HuangGaiSkill02',
      pos: centre,
      rot: { x: 0, y: this.angle, z: 0 },
      size: (2 * radius) / 6,
      follow: false,
      custom: { angle: this.angle },
    })
    fight.presentation.shakeCamera()
    this.audioUltimate()
  }

  protected override startOver(): void {
    this.attackTimes = 0
    this.relicAttackTimes = 0
  }

  /** In the tutorial he comes first: the camera goes with him. */
  override onVisualCreated(): void {
    super.onVisualCreated()
    if (gb.NewbieHelper.withoutNewbieFightFlag(NewbieFightFlag.FIRST_HERO)) fight.setCameraTarget(this.visual!)
  }
}
entities({ huangGai: HuangGai })
