/*
 * A fire caster whose skill raises a row of pillars before him and whose ultimate sets three
 * whirls circling one place. That place is chosen when the ultimate starts and kept in a field
 * until the step that casts the whirls, so foes who move meanwhile do not shift it. The skill
 * needs a fire point, the ultimate does not.
 */
import type { Vec3 } from '#engine'
import { Collider } from '#fight/runtime/combat/collision'
import { entities } from '#fight/runtime/Entity'
import { hGridToMeter } from '#fight/runtime/field/grid'
import type { AttackTimeline } from '#fight/runtime/types'
import { kv } from '#framework/kv'
import { CountingHero } from '../shared/CountingHero'
import { cast, crowdedPlace, shoot } from '../shared/shots'

const EFFECTS = 'Fight/Effects/Hero/ZhouYu/ZhouYu'
const FASTER = 1.25 // than his skill was drawn
const WHIRLS = [0, 120, 240] // degrees

/** Fire marches away from him in pillars. Three whirls of flame circle where most of them stand. */
export class ZhouYu extends CountingHero {
  private ultimateTargetPos: Vec3 = { x: 0, y: 0, z: 0 }

  override doNormalAttack(): void {
    shoot(this, 'daqiaoBullet', `${EFFECTS}Bullet`)
  }

  protected skillTimes(): AttackTimeline {
    // Times as drawn, shortened to match the faster animation: 765 becomes 612 ms and 1089 becomes
    // 871.2 ms.
    return this.clampSkillTime([765 / FASTER], 1089 / FASTER, FASTER)
  }
  /** The pillars stand side by side before him. */
  override doSkillAttack1(): void {
    const hand = this.firePoint[0]
    if (!hand) return
    const [pillars = 1] = this.relicAttr() ?? []
    const radius = hGridToMeter(this.skillAttr(0)[1]!)
    for (let i = 0; i < pillars; i++) {
      // Neighbours are two radii apart, so they touch without a gap, and the row is centred on the
      // hand. Three pillars of radius 1 stand at -2, 0 and 2; a single one stands at 0. The offset
      // is added before the turn to world space, so the row lies across his facing.
      const place = { x: hand.x + (2 * i - (pillars - 1)) * radius, y: hand.y, z: hand.z }
      cast(this, 'zhouYuSkill', 0, radius, {
        ...kv.util.localToWorldByAngle(place, this.angle, this.getFoot()),
        angle: this.angle,
        colliders: Collider.getCylinderColliderConfig(radius, 5),
      })
    }
    this.audioByKey('atk1')
  }

  override doUltimate(): void {
    const [range, orbit, size] = this.skillAttr(1) as [number, number, number]
    // Orbit plus size is the outer edge of the circling whirls, so the search counts whom they
    // could reach. It must be done before super.doUltimate, since the steps that follow read the
    // stored place.
    this.ultimateTargetPos = crowdedPlace(this, range, hGridToMeter(orbit + size))
    this.lookAtPos(this.ultimateTargetPos)
    super.doUltimate()
  }
  protected override ultimateTimes(): [number[], number] {
    return [[450], 1287]
  }
  override doSkillAttack2(): void {
    const [, orbit, size, , , duration] = this.skillAttr(1)
    for (const startAngle of WHIRLS)
      cast(this, 'zhouYuSkill02', 1, hGridToMeter(size!), {
        prefab: `${EFFECTS}Skill02`,
        ...this.ultimateTargetPos,
        startAngle,
        endRadius: hGridToMeter(orbit!),
        duration,
      })
    this.audioUltimate()
  }
}
entities({ zhouYu: ZhouYu })
