/*
 * A melee hero with a timed skill that shields him and an ultimate that strikes a circle before
 * him. Each attack runs in two parts told apart by the step index: step 0 shows the effect, a
 * later step does the work. The relic's first number, a share of his health, both changes the look
 * of the skill and adds a heal.
 */
import { ahead } from '#fight/runtime/angles'
import { FightCalc } from '#fight/runtime/combat/FightCalc'
import { fight } from '#fight/runtime/current'
import { entities } from '#fight/runtime/Entity'
import { AttackType } from '#fight/runtime/enums'
import { hGridToMeter } from '#fight/runtime/field/grid'
import type { AttackTimeline } from '#fight/runtime/types'
import { EffectSimulationType } from '#game/constants'
import { showAround } from '../base/around'
import { strike } from '../shared/strike'
import { TimedHero } from '../shared/TimedHero'

const EFFECTS = 'Fight/Effects/Hero/YuanShu/YuanShu'
const SHIELD = 'HuangYueyingShield'

/** Puts on a golden coat from time to time; with his relic he drinks honey, too. */
export class YuanShu extends TimedHero {
  override doNormalAttack(index: number): void {
    // Step 0 draws the slash; the steps after it are left to the base class.
    if (index > 0) {
      super.doNormalAttack(index)
      return
    }
    showAround(this, `${EFFECTS}Slash`, {
      rot: { x: 0, y: this.angle, z: 0 },
      follow: false,
      scaleNodes: ['Cube'],
      positionNodes: ['Cube'],
      objectNodes: ['Cube'],
      custom: { speedRatio: this.attackClampedTime.ratio },
    })
    this.audioAttack()
  }

  protected skillTimes(): AttackTimeline {
    return this.clampSkillTime([500, 609], 1167)
  }
  override doSkillAttack1(index: number): void {
    // Undefined without the relic, which then means the plain effect and no heal.
    const [share] = this.relicAttr() ?? []
    if (index === 0) {
      showAround(this, `${EFFECTS}Summon${share ? 'Green' : ''}`, { size: 3 * this.radius, follow: false })
      this.audioRelic()
      return
    }
    // With an attack of 200 and a second skill number of 1.5 the shield is worth 300.
    const worth = this.attribute.atk * this.skillAttr(0)[1]!
    this.addShield(this.entityId, worth, -1, `Fight/Effects/Hero/HuangYueYing/${SHIELD}`, SHIELD)
    if (!share) return
    // A share of 0.1 with 1000 health at most asks for a heal of 100, before healByValue has its
    // say.
    this.heal(FightCalc.healByValue(this.attribute.maxHp * share, this))
    this.audioByKey('heal')
  }

  protected override ultimateTimes(): [number[], number] {
    return [[14, 1114], 1933]
  }
  override doSkillAttack2(index: number): void {
    const [grids, spread, push, multiple] = this.skillAttr(1) as [number, number, number, number]
    // Worked out at both steps, so that effect and blow share one circle as long as he neither
    // moves nor turns between them. The effect itself does not follow him.
    const centre = ahead(this, this.angle, this.radius)
    const radius = hGridToMeter(grids)
    if (index === 0) {
      showAround(this, `${EFFECTS}Skill`, {
        pos: centre,
        rot: { x: 0, y: this.angle, z: 0 },
        size: 2 * radius,
        follow: false,
        positionNodes: ['Spark'],
        scaleNodes: ['Weapon'],
        simulation: EffectSimulationType.ByFightSpeed,
      })
      return
    }
    strike(this, AttackType.Skill2, { centre, radius, spread, push: hGridToMeter(push), param: { multiple } })
    fight.presentation.shakeCamera()
    this.audioUltimate()
  }
}
entities({ yuanShu: YuanShu })
