/*
 * Plays a combo of three strokes that send blades up the lane, and an ultimate that strikes all
 * around him. Both are timelines whose callbacks get an index. In the combo the index tells which
 * stroke it is and which part of it; in the ultimate the first call stores his strength and shows
 * the glaive, and the second deals the blow with what was stored.
 */
import { HitParam } from '#fight/runtime/combat/hits'
import { entities } from '#fight/runtime/Entity'
import { AttackType } from '#fight/runtime/enums'
import { hGridToMeter } from '#fight/runtime/field/grid'
import type { AttackTimeline } from '#fight/runtime/types'
import { kv } from '#framework/kv'
import { EffectSimulationType } from '#game/constants'
import { showAround } from '../base/around'
import { CountingHero } from '../shared/CountingHero'
import { sweep } from '../shared/shots'
import type { Slash } from '../shared/slash'
import { strike } from '../shared/strike'

const EFFECTS = 'Fight/Effects/Hero/GuanYu/GuanYu'
const CRACKS = 6 // grid units around him, as drawn

/**
 * Builds one stroke in his own space: height and distance ahead give the place, roll tilts it, and
 * direction is the way it swings.
 */
const stroke = (prefab: string, height: number, ahead: number, roll: number, direction: 1 | -1, angle = 30): Slash => ({
  prefab: EFFECTS + prefab,
  at: { x: 0, y: height, z: ahead },
  rot: { x: 0, y: 0, z: roll },
  direction,
  angle,
  hits: 0.08,
  lasts: 1 / 6,
})
/**
 * Tilted one way, tilted the other way, then level. The blades take their start and tilt from
 * these same entries.
 */
const combo = [
  stroke('CircleSlash', 0.634, 0.5, 40, 1),
  stroke('CircleSlash', 1.075, 0.5, -40, -1),
  stroke('CircleSlash', 0.634, 0.5, 0, 1),
]

/** Three strokes, and each sends its blade up the lane; with his relic there are two each. He shatters the ground. */
export class GuanYu extends CountingHero {
  protected override blades = [stroke('Slash', 0.634, 0.414, 0, 1, 25)]

  protected skillTimes(): AttackTimeline {
    // Nine moments, three for each stroke: at 566 the stroke, at 594 its blade, at 726 the second
    // blade, and so on. The number must match the division by three in doSkillAttack1.
    return this.clampSkillTime([566, 594, 726, 838, 858, 990, 1100, 1122, 1254], 2100)
  }
  /** A stroke, its blade, perhaps a second one; three times. */
  override doSkillAttack1(index: number): void {
    // Index 5 gives stroke 1, part 2: the second blade of the middle stroke, which is sent only
    // with the relic.
    const stroke = combo[Math.floor(index / 3)]!
    const part = index % 3
    if (part === 0) {
      this.slash(stroke)
      this.audioAttack()
    } else if (part === 1 || this.relicAttr()) this.sendBlade(stroke)
  }
  private sendBlade({ at, rot }: Slash): void {
    // The first number of the skill is left out. The other four are width, range, speed and
    // multiple, in this order.
    const [, ...plain] = this.skillAttr(0) as [number, number, number, number, number]
    // The relic replaces width, range and speed, while the multiple is still read from the skill.
    const [wide, far, speed] = this.relicAttr() ?? plain
    sweep(this, 'yanLiangSlash', this.reach(wide!), [far!, speed!], {
      ...kv.util.localToWorldByAngle(at!, this.angle, this),
      prefab: `${EFFECTS}BigSlash`,
      rot,
      multiple: plain[3],
      attackTypes: this.skillLayers(0),
      bulletAttackType: AttackType.Skill1,
    })
  }

  protected override ultimateTimes(): [number[], number] {
    return [[1, 400], 1000]
  }
  override doSkillAttack2(index: number): void {
    const [grids, push, multiple] = this.skillAttr(1) as [number, number, number]
    if (index === 0) {
      // Taken at the first call and used at the second, about 400 ms later. What changes his
      // attributes in between doesn't change this blow.
      this.cachedAttribute = this.attribute.snapshot()
      this.showGlaive(grids)
      this.audioUltimate()
      return
    }
    strike(this, AttackType.Skill2, {
      radius: hGridToMeter(grids),
      layers: this.skillLayers(1),
      strength: this.cachedAttribute,
      push: hGridToMeter(push),
      force: HitParam.highForce,
      param: { multiple },
    })
    this.audioByKey('ult1')
  }
  private showGlaive(grids: number): void {
    // Two sizes in one effect: the whole is scaled to the cracks as drawn, the two ground nodes to
    // the reach of the skill. It doesn't follow him, so it stays where the glaive came down.
    showAround(this, 'Fight/Effects/Hero/GuanYu/GuanyuSkill', {
      rot: { x: 0, y: this.angle, z: 0 },
      size: 2 * this.reach(CRACKS),
      secondSize: 2 * this.reach(grids),
      follow: false,
      secondSizeNodes: ['Ground', 'Ground1'],
      scaleNodes: ['ModelContainer'],
      simulation: EffectSimulationType.ByFightSpeed,
      detailAnimations: [{ delay: 0, node: 'Model', name: 'In' }],
    })
  }
}
entities({ guanYu: GuanYu })
