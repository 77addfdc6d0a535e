/*
 * Plays the attacks of a boss who warns before his heavy blows. The skill times set the moments,
 * prepare shows the omen, and the doSkillAttack methods act as each index comes. The first skill
 * whirls once around him and then sends three slashes; the second opens a fan of fire and hits the
 * same area pulse after pulse. The fan's outline and the strength behind it are stored when the
 * skill begins to unfold, and later pulses rely on them.
 */
import type { Vec3 } from '#engine'
import { fight } from '#fight/runtime/current'
import { entities } from '#fight/runtime/Entity'
import { AttackType } from '#fight/runtime/enums'
import { hGridToMeter } from '#fight/runtime/field/grid'
import { kv } from '#framework/kv'
import { showAround } from '../base/around'
import { launch } from '../shared/shots'
import { type Slash, showSlash } from '../shared/slash'
import { strike } from '../shared/strike'
import { GreatBoss, type SkillTimes } from './GreatBoss'

const EFFECTS = 'Fight/Effects/Monster/DongZhuo/DongZhuo'
const SPINS = 766 // ms
const OPENS = 2300 // ms until the fire comes

const round: Slash = {
  prefab: `${EFFECTS}CircleSlash`,
  at: { x: 0, y: 0.992, z: 0 },
  rot: { x: 0, y: -45, z: 0 },
  direction: 1,
  angle: 360,
  hits: 0.13,
  lasts: 0.3,
}
const across: Slash = { ...round, rot: { x: 0, y: 15, z: 55 }, direction: -1, angle: 180 }

/** The tyrant whirls his cleaver, throws its wind in three directions, and breathes fire out of his belly. */
export class DongZhuo extends GreatBoss {
  /**
   * World corners of the fire, set by openFire before the first doHit reads them.
   */
  private ultimateArea: Vec3[] = []

  protected skillTimes(slot: 0 | 1): SkillTimes {
    if (slot === 0) return [[633, SPINS, 2000, 2167], 3667]
    const [, , gap, pulses] = this.skillAttr(1) as [number, number, number, number]
    // With 3 pulses and a gap of 500 these are 2300, 2800 and 3300, and the skill ends at 4030.
    // The leading 0 is index 0, so pulses count from 1. There must be at least one pulse, or the
    // end has no moment to build on.
    const moments = Array.from({ length: pulses }, (_, i) => OPENS + i * gap)
    return [[0, ...moments], moments.at(-1)! + 730]
  }
  protected override prepare(slot: 0 | 1): void {
    // The omen lasts until the whirl strikes and is as wide as its reach: both come from whirl(),
    // here doubled into a diameter.
    if (slot === 0) this.warn(SPINS, { size: 2 * this.whirl() })
    else {
      const place = { pos: this.below(1), rot: this.ahead() }
      this.warn(OPENS, { ...place, size: hGridToMeter(this.skillAttr(1)[0]!) }, `${EFFECTS}Omen`)
    }
  }
  private whirl(): number {
    return 5 * this.radius
  }

  override doNormalAttack(index: number): void {
    // Only the second moment of the normal attack does anything, the inherited blow included.
    if (index !== 1) return
    showAround(this, `${EFFECTS}Attack`, {
      component: 'DongZhuoAttack',
      pos: this.getWorldFirePoint(0),
      rot: { x: 0, y: this.angle + 7.5, z: 0 },
      size: 3.5 * this.radius,
      follow: false,
      objectNodes: ['Scale'],
      scaleNodes: ['Scale'],
    })
    this.audioByKey('atk')
    super.doNormalAttack(index)
  }

  override doSkillAttack1(index: number): void {
    // Moments 0 and 2 only show and sound a swing; the damage comes at 1 with the whirl and at 3
    // with the winds.
    if (index === 0) this.swing(round, 'atk2')
    else if (index === 1) {
      this.omen.end()
      strike(this, AttackType.Skill1, { radius: this.whirl(), param: { multiple: this.skillAttr(0)[0] } })
    } else if (index === 2) this.swing(across, 'atk3')
    else this.throwWinds()
  }
  private swing(slash: Slash, sound: string): void {
    showSlash(this, slash, 2.5 * this.radius)
    this.audioByKey(sound)
  }
  private throwWinds(): void {
    const [, apart, far, speed, width, multiple] = this.skillAttr(0) as [number, number, number, number, number, number]
    const blow = { prefab: `${EFFECTS}BigSlashV2`, multiple, attackTypes: this.skillLayers(0), affectOnce: true }
    // The flight lasts as long as the distance takes: 12 at a speed of 8 gives 1500 ms.
    const flight = { ...this.below(0), speed, duration: (far / speed) * 1000 }
    // With 30 degrees apart, the slashes leave at -30, 0 and 30 from where he faces.
    for (const turn of [-apart, 0, apart])
      launch(this, 'lvBuRelicSlash', hGridToMeter(width) / 2, { ...flight, angle: this.angle + turn, ...blow })
  }

  override skill2(): void {
    // The animation has three parts: this start, the loop from openFire and the end at the last
    // pulse.
    this.switchAnim('Skill02Start')
  }
  override doSkillAttack2(index: number): void {
    if (index === 0) {
      this.cachedAttribute = this.attribute.snapshot() // for the whole fire
      this.audioByKey(fight.speed === 1 ? 'ult1' : 'ult2', 5)
      // No fire burns yet, so this moment must not reach doHit.
      return
    }
    if (index === 1) this.openFire()
    // As pulses count from 1, their number is also the index of the last one. With a single pulse
    // the fire opens and ends in the same call.
    const isLast = index === this.skillAttr(1)[3]
    if (isLast) this.switchAnim('Skill02End')
    this.doHit()
    if (isLast) this.channel.end()
  }
  private openFire(): void {
    this.omen.end()
    const [grids, spread] = this.skillAttr(1) as [number, number]
    const length = hGridToMeter(grids)
    // Half the width at the far end. Dividing by 360 takes half the spread in radians: 60 degrees
    // over a length of 6 gives tan 30° × 6, about 3.46.
    const side = Math.tan((spread * Math.PI) / 360) * length
    const from = this.getWorldFirePoint(1)
    // Two units wide and one behind the fire point at the near end, so that those close to him are
    // caught as well. The corners go around the outline in order.
    const corners = [
      { x: -1, y: 0, z: -1 },
      { x: 1, y: 0, z: -1 },
      { x: side, y: 0, z: length },
      { x: -side, y: 0, z: length },
    ]
    // Turned into world positions once, so the area stays where it was opened even if he moves.
    this.ultimateArea = corners.map(corner => kv.util.localToWorldByAngle(corner, this.angle, from))
    this.switchAnim('Skill02Loop')
    void this.channel.play('ult')
    this.channel.glow(`${EFFECTS}Fire`, {
      component: 'SunWuKongFire',
      size: length,
      secondSize: spread,
      pos: from,
      rot: { x: 0, y: this.angle + 2.5, z: 0 },
      follow: false,
      speedUpToStop: 2,
    })
  }
  doHit(): void {
    strike(this, AttackType.Skill1, {
      outline: this.ultimateArea,
      layers: this.skillLayers(1),
      strength: this.cachedAttribute,
      param: { multiple: this.skillAttr(1)[4] },
    })
  }
}
entities({ dongZhuo: DongZhuo })
