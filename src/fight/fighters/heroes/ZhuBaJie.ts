/*
 * A rake fighter with a skill that ploughs a circle before him and an ultimate that joins a
 * whirling slash with a travelling storm. The slashes are built once from two small factories and
 * shared by all his instances, apart from the normal blades, which each instance builds for
 * itself. In the skill, step 0 draws the furrow and step 1 strikes.
 */
import type { Vec3 } from '#engine'
import { ahead } from '#fight/runtime/angles'
import { Collider } from '#fight/runtime/combat/collision'
import { entities } from '#fight/runtime/Entity'
import { AttackType } from '#fight/runtime/enums'
import { hGridToMeter } from '#fight/runtime/field/grid'
import type { AttackTimeline } from '#fight/runtime/types'
import { showAround } from '../base/around'
import { CountingHero } from '../shared/CountingHero'
import { cast } from '../shared/shots'
import type { Slash } from '../shared/slash'
import { strike, stunStruck } from '../shared/strike'

const EFFECTS = 'Fight/Effects/Hero/ZhuBaJie/ZhuBaJie'
const SMALLER = 0.75 // the monkey's copy rakes less than other skills of its grow

const at = (x: number, y: number): Vec3 => ({ x, y, z: 0 })

/** His rake draws three lines: a long one between two short ones. */
const rake = (middle: string, height: number): Slash[] => {
  const down = { direction: 1, angle: 60, hits: 0.116 } as const
  const short = { ...down, prefab: `${EFFECTS}SlashShort`, lasts: 0.2 }
  // The long line has no place of its own; the short ones lie 0.25 to either side of it, at the
  // given height.
  return [
    { ...down, prefab: EFFECTS + middle, lasts: 0.26 },
    { ...short, at: at(-0.25, height) },
    { ...short, at: at(0.25, height) },
  ]
}
/**
 * Turns one and a half times round (540 degrees). The callers stack three of them at different
 * heights, the longest in the middle.
 */
const spin = (prefab: string, height: number, lasts: number): Slash => ({
  prefab: EFFECTS + prefab,
  at: at(0, height),
  rot: { x: 0, y: -45, z: 0 },
  direction: -1,
  angle: 540,
  hits: 0.116,
  lasts,
})

const furrow = rake('SlashSkill01', 0.5)
const whirl = [spin('CircleSlash', 0.5, 0.45), spin('CircleSlashShort', 0.2, 0.4), spin('CircleSlashShort', 0.8, 0.4)]

/** He ploughs up the ground before him, and his whirl becomes a storm that walks up the lane. */
export class ZhuBaJie extends CountingHero {
  protected override blades = rake('Slash', 0)

  protected skillTimes(): AttackTimeline {
    return this.clampSkillTime([534, 800], 1233)
  }
  override doSkillAttack1(index: number): void {
    if (index === 0) {
      this.slash(...furrow)
      return
    }
    const relic = this.relicAttr<[number, number, number]>()
    const [, grids, plain] = this.skillAttr(0) as [number, number, number]
    // The relic replaces all three numbers at once. Without it the skill's own reach and multiple
    // count, and a stun of 0 means none.
    const [reach, stun, multiple] = relic ?? [grids, 0, plain]
    // Four of his own radii ahead, so a bigger hero ploughs further away.
    const centre = ahead(this, this.angle, 4 * this.radius)
    // The relic is asked first, so the smaller rake applies just to a copy without it. That copy
    // also measures its reach by this.reach instead of straight from grid units.
    const radius = relic || !this.arguments.isSixEar ? hGridToMeter(reach) : SMALLER * this.reach(reach)
    strike(this, AttackType.Skill1, { centre, radius, layers: this.skillLayers(1), param: { multiple } })
    if (stun) stunStruck(this, stun)
    const rot = { x: 0, y: this.angle, z: 0 }
    const look = { pos: centre, rot, size: 2 * radius, follow: false }
    showAround(this, `${EFFECTS}Skill01${relic ? 'Relic' : ''}`, look)
    this.audioRelic()
  }

  protected override ultimateTimes(): [number[], number] {
    // Of these four steps the second lets the storm go at 427 ms and the third whirls at 440 ms.
    // The first and the last do nothing in doSkillAttack2, so inserting a step means shifting the
    // indices there.
    return [[0, 427, 440, 898], 1233]
  }
  override doSkillAttack2(index: number): void {
    if (index === 1) this.letStormGo()
    else if (index === 2) this.slash(...whirl)
  }
  private letStormGo(): void {
    const [grids, far, speed] = this.skillAttr(1) as [number, number, number]
    const radius = hGridToMeter(grids)
    this.audioByKey('ult1')
    cast(this, 'zhuBaJieSkill02', 1, radius, {
      prefab: `${EFFECTS}Skill02`,
      x: this.x,
      y: this.y,
      z: this.z,
      angle: this.angle,
      speed,
      colliders: Collider.getCylinderColliderConfig(radius, 5),
      introDuration: 264,
      totalDuration: (far / speed) * 1000 + 1000,
    })
  }
}
entities({ zhuBaJie: ZhuBaJie })
