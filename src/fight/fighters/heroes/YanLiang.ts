import type { _Effect } from '#fight/effects/_Effect'
import { entities } from '#fight/runtime/Entity'
import { AttackType } from '#fight/runtime/enums'
import { hGridToMeter } from '#fight/runtime/field/grid'
import { Hero } from '../shared/Hero'
import { sweep } from '../shared/shots'
import type { Slash } from '../shared/slash'
import { strike } from '../shared/strike'
import { wear } from '../shared/wear'

const EFFECTS = 'Fight/Effects/Hero/YanLiang/YanLiang'

type Swing = [height: number, roll: number, direction: 1 | -1, hits: number, lasts: number]
const stroke = (prefab: string, [height, roll, direction, hits, lasts]: Swing): Slash => ({
  prefab: EFFECTS + prefab,
  at: { x: 0, y: height, z: 0 },
  rot: { x: 0, y: 0, z: roll },
  direction,
  angle: 90,
  hits,
  lasts,
})
const SHORT = 1 / 6 // s
const whirl = (
  [
    [0.648, -7.837, -1, 0.08, SHORT],
    [0.648, 7.837, 1, 0.1333, 0.2666],
    [0.715, 41.262, -1, 0.14975, 0.2995],
    [0.648, 0, 1, 0.08, SHORT],
  ] as Swing[]
).map(swing => stroke('CircleSlash', swing))

/** Hard to hurt. He whirls about four times, and the last stroke flies on up the lane. */
export class YanLiang extends Hero {
  protected override blades = [stroke('Slash', [0.702, -35, -1, 0.08, SHORT])]

  override interpretArgs(): void {
    super.interpretArgs()
    this.attribute.addDamageReduction(this.skillAttr(0)[0] ?? 0)
    this.attribute.calculate()
  }

  protected override ultimateTimes(): [number[], number] {
    return [[632, 723, 833, 966, 1199, 1348, 1933, 2000], 2700]
  }
  /** A stroke, then its blow, four times. */
  override doSkillAttack2(index: number): void {
    const isLast = index >= 6
    if (index % 2 === 0) {
      this.slash(whirl[index / 2]!)
      this.audioByKey(isLast ? 'ult1' : 'ult')
      return
    }
    const [radius, multiple, wide, far, speed, last] = this.skillAttr(1) as [0, 0, number, number, number, number]
    strike(this, AttackType.Skill2, { radius: hGridToMeter(radius), param: { multiple } })
    if (!isLast) return
    sweep(this, 'yanLiangSlash', this.reach(wide), [far, speed], {
      prefab: `${EFFECTS}BigSlash`,
      y: this.y + this.height / 2,
      multiple: last,
      attackTypes: this.skillLayers(1),
      bulletAttackType: AttackType.Skill2,
    })
  }

  // ── his relic shows around him ──

  override onVisualCreated(): void {
    super.onVisualCreated()
    this.updateRelicEffect()
  }
  override updateRelicEffect(): void {
    if (!this.relicAttr() || !this.isAlive()) return
    wear(this, 'Relic', `${EFFECTS}Relic`, {
      offset: { x: 0, y: this.height / 2, z: 0 },
      scaleNodes: ['Shield'],
      objectNodes: ['Shield'],
      playOnEnd: true,
    })
  }
  override updateRelicEffectSize(): void {
    const effect = this.effects.get('Relic') as _Effect | undefined
    effect?.applySize(2 * this.radius, 2 * this.radius)
  }
}
entities({ yanLiang: YanLiang })
