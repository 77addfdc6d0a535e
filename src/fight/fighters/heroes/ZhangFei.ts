/*
 * A spearman whose skill is a shout that strikes and pushes everybody within reach, and whose
 * ultimate is a round slash followed by a wide shadow sent forward. Step 0 of the skill does all
 * the work and the next one merely ends the animation. In the ultimate the slash comes at step 0
 * and the shadow 38 ms later, as drawn.
 */
import { ahead } from '#fight/runtime/angles'
import { entities } from '#fight/runtime/Entity'
import { AttackType } from '#fight/runtime/enums'
import { hGridToMeter } from '#fight/runtime/field/grid'
import type { AttackTimeline } from '#fight/runtime/types'
import { showAround } from '../base/around'
import { CountingHero } from '../shared/CountingHero'
import { sweep } from '../shared/shots'
import type { Slash } from '../shared/slash'
import { strike, stunStruck } from '../shared/strike'

const EFFECTS = 'Fight/Effects/Hero/ZhangFei/ZhangFei'

const thrust: Slash = { prefab: `${EFFECTS}Slash`, direction: -1, angle: 30, hits: 0.087, lasts: 1 / 6, axis: 'x' }
const round: Slash = {
  prefab: `${EFFECTS}CircleSlash`,
  at: { x: 0, y: 0.634, z: 0 },
  rot: { x: 0, y: 0, z: 8.229 },
  direction: -1,
  angle: 30,
  hits: 0.08,
  lasts: 1 / 6,
}

/** His shout throws everybody back, with his relic they see stars. His spear sends its shadow across the field. */
export class ZhangFei extends CountingHero {
  protected override blades = [thrust]

  protected skillTimes(): AttackTimeline {
    return this.clampSkillTime([272, 628], 900)
  }
  override skill1(ratio: number): void {
    this.switchAnim('Skill01Start', ratio)
  }
  override doSkillAttack1(index: number): void {
    if (index > 0) {
      this.switchAnim('Skill01End')
      return
    }
    const [, grids, push, plain] = this.skillAttr(0) as [number, number, number, number]
    // The relic gives the stun and may give a stronger multiple. If it has no second number, or
    // there is no relic, the skill's own multiple counts; without the relic there is no stun
    // either.
    const [stun, multiple = plain] = this.relicAttr() ?? []
    const radius = this.reach(grids)
    strike(this, AttackType.Skill1, { radius, push: hGridToMeter(push), param: { multiple } })
    if (stun) stunStruck(this, stun)
    // The effect wants a diameter, so it is twice the radius of the blow and covers the same
    // circle.
    showAround(this, `${EFFECTS}Skill01`, { size: 2 * radius, follow: false })
    this.audioByKey('atk1')
  }

  protected override ultimateTimes(): [number[], number] {
    return [[533, 571], 1667]
  }
  override doSkillAttack2(index: number): void {
    if (index === 0) {
      this.slash(round)
      return
    }
    const [wide, far, speed, multiple] = this.skillAttr(1) as [number, number, number, number]
    sweep(this, 'zhangFeiBigSlash', this.reach(wide), [far, speed], {
      prefab: `${EFFECTS}Skill02`,
      ...ahead(this, this.angle, 1),
      y: this.y + this.height / 2,
      multiple,
      attackTypes: this.skillLayers(1),
    })
    this.audioUltimate()
  }
}
entities({ zhangFei: ZhangFei })
