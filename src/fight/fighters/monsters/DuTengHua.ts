/*
 * Lets a plant spit at foes with three mouths and, as its second skill, throw three doses of
 * poison. The base class Poisoner is told through a field which attack is the throw and when it
 * ends. For a throw the targets are chosen first, then sorted from side to side and paired with
 * the upper mouths in that order.
 */
import { entities } from '#fight/runtime/Entity'
import { AttackType, EntityType } from '#fight/runtime/enums'
import { hGridToMeter } from '#fight/runtime/field/grid'
import type { _FighterBase } from '../_FighterBase'
import { launch } from '../shared/shots'
import { rearFirst, spitThree } from './mouths'
import { Poisoner } from './Poisoner'

const BULLET = 'Fight/Effects/Monster/DuTengHua/DuTengHuaBullet'
const UPPER_MOUTHS = [4, 3, 5] // from side to side

/** Three mouths spit together. From time to time they throw poison onto the rear row. */
export class DuTengHua extends Poisoner {
  protected override readonly throwing = { kind: AttackType.Skill2, end: 833 } as const

  override onVisualCreated(): void {
    super.onVisualCreated()
    this.deadEffectSize = 4 * this.radius
  }

  private get thickness(): number {
    // Bullets of a boss are thinner in proportion to its body: a radius of 0.7 gives 0.35 for a
    // boss and 0.4 for others.
    return this.getOriginRadius() / (this.arguments.boss ? 2 : 1.75)
  }

  override doNormalAttack(): void {
    // The three bullets fly as one group, so each volley starts with an empty list.
    this.bulletGroupTargets = []
    spitThree(this, 'duTengHuaBullet', this.thickness, { prefab: BULLET, group: true })
  }
  override doSkillAttack2(): void {
    const marks = this.chooseThree()
    // There are either three marks or none, which is why each mouth can take its own below.
    // Without marks there is no sound either.
    if (!marks.length) return
    const skill = this.skillAttr(0)
    UPPER_MOUTHS.forEach((mouth, i) => {
      // The place is copied at the moment of the throw, so the poison flies there even if the foe
      // walks on.
      const { x, y, z } = marks[i]!
      launch(this, 'duTengHuaPoisonBullet', this.thickness, {
        ...this.getWorldFirePoint(mouth),
        prefab: BULLET,
        targetPos: { x, y, z },
        speed: skill[2],
        expRadius: hGridToMeter(skill[3]!),
        skill,
        attackTypes: this.skillLayers(0),
        damageAtY: true,
      })
    })
    this.audioByKey('atk', 2)
  }
  /** The rear row before the front, the lord last. Side by side, so that their ways don't cross. */
  private chooseThree(): _FighterBase[] {
    const all = rearFirst(this)
    if (!all.length) return []
    // With fewer than three foes the last one is taken again: A and B become A, B, B.
    const three = [0, 1, 2].map(i => all[Math.min(i, all.length - 1)]!)
    // The two sides face each other, so left and right are swapped for enemies. Foes at -1, 2 and
    // 0 are taken by an enemy as 2, 0, -1.
    const side = this.type === EntityType.Enemy ? -1 : 1
    return three.sort((a, b) => side * (a.x - b.x))
  }
}
entities({ duTengHua: DuTengHua })
