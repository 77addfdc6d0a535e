import { aimOfHeading } from '#fight/runtime/angles'
import { entities } from '#fight/runtime/Entity'
import { AttackType } from '#fight/runtime/enums'
import { hGridToMeter } from '#fight/runtime/field/grid'
import { gb } from '#game/gb'
import { showAround } from '../base/around'
import { launch } from '../shared/shots'
import { strike } from '../shared/strike'
import { GreatBoss, type SkillTimes } from './GreatBoss'

const EFFECTS = 'Fight/Effects/Monster/HuoLong/HuoLong'
const BITES = 267 // ms

/** The fire dragon bites all in front of him, and spits a fan of fire. */
export class HuoLong extends GreatBoss {
  override deadShadowShowTime = 0.6333

  protected skillTimes(slot: 0 | 1): SkillTimes {
    return slot ? [[300], 830] : [[BITES], 500, 2]
  }
  protected override prepare(slot: 0 | 1): void {
    if (slot === 0) this.warn(BITES, { pos: this.below(0), size: 2 * this.reach() })
  }
  /** A bite reaches farther as a boss. */
  private reach(): number {
    const [usual, asBoss] = this.skillAttr(0)
    return hGridToMeter((this.arguments.boss ? asBoss : usual)!)
  }

  override doNormalAttack(index: number): void {
    super.doNormalAttack(index)
    this.audioByKey('atk')
  }

  override doSkillAttack1(): void {
    this.omen.end()
    if (!this.firePoint.length) return
    const [, , multiple] = this.skillAttr(0)
    const centre = this.below(0)
    const radius = this.reach()
    strike(this, AttackType.Skill1, { centre, radius, param: { multiple } })
    showAround(this, `${EFFECTS}Exp`, { pos: centre, rot: this.ahead(), size: 2 * radius, follow: false })
    this.audioByKey('atk2')
  }

  /** Whoever is struck by one of them is safe from the others. */
  override doSkillAttack2(): void {
    if (this.firePoint.length < 2) return
    this.bulletGroupTargets = []
    const [bullets, step, speed, multiple] = this.skillAttr(1) as [number, number, number, number]
    const duration = gb.Database.fight_config.getBulletFlyTimeLimit()
    const shot = { prefab: `${EFFECTS}Bullet`, speed, duration, fightCalcParam: { multiple }, group: true }
    for (const turn of fromMiddle(bullets)) {
      const dir = aimOfHeading(this.angle + turn * step)
      launch(this, 'huoLongBullet', this.getOriginRadius() / 2, { ...this.getWorldFirePoint(1), dir, ...shot })
    }
    this.audioByKey('atk1')
  }
}
entities({ huoLong: HuoLong })

/** Steps to the side of so many in a row, the middle ones first: 0, 1, −1, 2, −2. */
const fromMiddle = (count: number): number[] =>
  Array.from({ length: count }, (_, i) => (count - 1) / 2 - i).sort((a, b) => Math.abs(a) - Math.abs(b))
