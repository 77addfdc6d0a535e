/*
 * Adds a slam in a circle and a wall of ice along the boss's heading to the usual normal attack.
 * Both skills warn in prepare and land at the same moment, 1000 ms on. The figure normally stands
 * a little turned; the ice skill straightens it at its first step and turns it back at its last.
 */
import { entities } from '#fight/runtime/Entity'
import { AttackType } from '#fight/runtime/enums'
import { hGridToMeter } from '#fight/runtime/field/grid'
import { showAround } from '../base/around'
import { cast } from '../shared/shots'
import { strike } from '../shared/strike'
import { GreatBoss, type SkillTimes } from './GreatBoss'

const EFFECTS = 'Fight/Effects/Monster/ShenHaiJuRen/ShenHaiJuRen'
const LANDS = 1000 // ms, both skills
const ASIDE = -11 // degrees that his body is turned, but for the ice
const scale = { objectNodes: ['Scale'], scaleNodes: ['Scale'] }

/** The giant out of the sea slams the ground, and sends a wall of ice down the lane. */
export class ShenHaiJuRen extends GreatBoss {
  override onVisualCreated(): void {
    super.onVisualCreated()
    this.turnBody(ASIDE)
  }
  private turnBody(degrees: number): void {
    if (this.animationRoot) this.animationRoot.rotY = degrees
  }
  /**
   * A skill broken off never reaches its last step, so the body would stay straight without this.
   */
  protected override breakOff(): void {
    super.breakOff()
    this.turnBody(ASIDE)
  }

  protected skillTimes(slot: 0 | 1): SkillTimes {
    return slot ? [[0, LANDS, 2000], 2040] : [[LANDS], 2080]
  }
  /**
   * The slam's omen is a circle, so its size is the diameter. The ice has an omen of its own,
   * sized by the length of the lane and turned with the boss.
   */
  protected override prepare(slot: 0 | 1): void {
    const [grids] = this.skillAttr(slot)
    const reach = hGridToMeter(grids!)
    if (slot === 0) this.warn(LANDS, { pos: this.below(1), size: 2 * reach })
    else this.warn(LANDS, { rot: this.ahead(), size: reach }, `${EFFECTS}Omen`)
  }

  override doNormalAttack(index: number): void {
    const place = { pos: this.getWorldFirePoint(0), rot: this.ahead(), follow: false }
    showAround(this, `${EFFECTS}Attack`, { ...place, size: 1.5 * this.radius, ...scale })
    super.doNormalAttack(index)
    this.audioByKey('atk')
  }

  override doSkillAttack1(): void {
    this.omen.end()
    const [grids, multiple] = this.skillAttr(0)
    // Place and radius are worked out as for the omen in prepare; change both together, or the red
    // ground will lie about the blow.
    const centre = this.below(1)
    const radius = hGridToMeter(grids!)
    strike(this, AttackType.Skill1, { centre, radius, param: { multiple } })
    showAround(this, `${EFFECTS}Skill01`, { pos: centre, rot: this.ahead(), size: 2 * radius, follow: false })
    this.audioByKey('atk1')
  }

  override doSkillAttack2(index: number): void {
    // Step 1 is the ice; step 0 sets the body to 0 degrees and step 2 back to −11.
    if (index === 1) this.sendIce()
    else this.turnBody(index ? ASIDE : 0)
  }
  private sendIce(): void {
    this.omen.end()
    const [length, width] = this.skillAttr(1).map(hGridToMeter) as [number, number]
    // Read a second time because the map above turns the whole row into metres, and the multiple
    // is a plain factor.
    const [, , multiple] = this.skillAttr(1)
    const { x, z, angle } = this
    const place = { pos: this.getWorldFirePoint(2), rot: this.ahead(), follow: false }
    showAround(this, `${EFFECTS}Ground`, { ...place, size: 1.5 * this.radius })
    const wall = { prefab: `${EFFECTS}Ice`, length, width, multiple, affectOnce: true }
    cast(this, 'shenHaiJuRenIce', 1, 0.5, { x, y: 0, z, angle, ...wall })
    this.audioByKey('ult')
  }
}
entities({ shenHaiJuRen: ShenHaiJuRen })
