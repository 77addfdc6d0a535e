/*
 * Gives the spider king its two attacks. The parent class decides when poison is due and starts it
 * as the first skill attack, which sends a number of bullets at fixed points; otherwise it spits a
 * single shot at its target.
 */
import { entities } from '#fight/runtime/Entity'
import { AttackType } from '#fight/runtime/enums'
import { hGridToMeter } from '#fight/runtime/field/grid'
import { launch } from '../shared/shots'
import { rearFirst } from './mouths'
import { Poisoner } from './Poisoner'
import { shootAtTarget } from './shooters'

const prefab = 'Fight/Effects/Monster/DuZhiZhu/DuZhiZhuBullet'

/** The king of the spiders spits, and from time to time throws poison on everybody, the rear row first. */
export class ZhiZhuWang extends Poisoner {
  protected override readonly throwing = { kind: AttackType.Skill1, end: 1000 } as const

  private get thickness(): number {
    return this.getOriginRadius() / 4
  }
  override doNormalAttack(): void {
    if (shootAtTarget(this, 'duZhiZhuBullet', this.thickness, { prefab, nonPoison: true })) this.audioByKey('atk', 2)
  }
  override doSkillAttack1(): void {
    const marks = rearFirst(this)
    // With nobody to aim at there is neither shot nor sound, though the cooldown has already
    // started again.
    if (!marks.length) return
    const skill = this.skillAttr(0)
    const [, count, speed, grids] = skill as [number, number, number, number]
    const from = this.getWorldFirePoint(1)
    const blow = { skill, attackTypes: this.skillLayers(0), expRadius: hGridToMeter(grids), damageAtY: true }
    for (let i = 0; i < count; i++) {
      // Goes round the marks when there are fewer of them than bullets: two marks and three
      // bullets give marks 0, 1, 0.
      const { x, y, z } = marks[i % marks.length]!
      launch(this, 'zhiZhuWangBullet', this.thickness, { prefab, ...from, speed, targetPos: { x, y, z }, ...blow })
    }
    this.audioByKey('atk', 2)
  }
}
entities({ zhiZhuWang: ZhiZhuWang })
