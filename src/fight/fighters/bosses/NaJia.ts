/*
 * Gives the boss a thrown normal attack, a ball on the crowd, and a flood in volleys over one
 * circle. The flood's place and radius are fixed at its step 0 and shared by the indicator and all
 * volleys, so heroes may walk out of it. skillTimes and doSkillAttack2 belong together: the number
 * of volleys decides which step index opens, closes or cleans up.
 */
import { ahead, headingOfBearing } from '#fight/runtime/angles'
import { fight } from '#fight/runtime/current'
import { entities } from '#fight/runtime/Entity'
import { hGridToMeter } from '#fight/runtime/field/grid'
import { random } from '#fight/runtime/random'
import { kv } from '#framework/kv'
import { gb } from '#game/gb'
import { showAround } from '../base/around'
import { cast } from '../shared/shots'
import { GreatBoss, type SkillTimes } from './GreatBoss'

const EFFECTS = 'Fight/Effects/Monster/NaJia/NaJia'
const ANCHOR = 'WeaponPoint'
const OPENS = 1870 // ms until the first volley
const FROM = { x: 10, y: 20 } // m from where a drop lands

/**
 * Entries 4 to 8 of the second skill's row, in this order. radius is in grid units.
 */
type Drops = [count: number, radius: number, burst: number, speed: number, multiple: number]

/** The queen of the snakes drops a ball of water on the crowd, and calls the flood down on it. */
export class NaJia extends GreatBoss {
  private ultimateShootRadius = 0 // m

  protected skillTimes(slot: 0 | 1): SkillTimes {
    if (slot === 0) return [[0, 660, 1500, 2100], 2333]
    const [, , volleys, gap] = this.skillAttr(1) as [number, number, number, number]
    // Three volleys 300 ms apart give 1870, 2170 and 2470, an end of 2870 and a last step at 2804.
    // The end is reckoned from the last volley, so the row must name at least one.
    const moments = Array.from({ length: volleys }, (_, i) => OPENS + i * gap)
    const end = moments.at(-1)! + 400
    return [[0, ...moments, end - 66], end]
  }

  override doNormalAttack(): void {
    this.throwOne('naJiaBullet', `${EFFECTS}Bullet`)
  }
  private showTrail(): void {
    this.trail.trail(`${EFFECTS}WeaponPath`, this.radius / 1.5, ANCHOR, 'Trail')
  }

  override doSkillAttack1(index: number): void {
    if (index === 3) this.trail.end()
    // The steps at 660 and 1500 do nothing here; the ball keeps its own clock once it is cast.
    if (index > 0) return
    this.showTrail()
    // The crowd is sought with the radius of the burst, while the ball itself gets the smaller
    // matter of its own radius.
    const [range, radius, burst] = this.skillAttr(0) as [number, number, number]
    const { x, z } = this.crowd(range, burst)
    const clock = { upDuration: 528, downTime: 1320 }
    cast(this, 'naJiaBall', 0, hGridToMeter(radius), { prefab: `${EFFECTS}Ball`, x, y: 4, z, ...clock })
    this.audioByKey('atk1')
  }

  override skill2(): void {
    this.switchAnim('Skill02Start')
  }
  override doSkillAttack2(index: number): void {
    const volleys = this.skillAttr(1)[2]!
    if (index === 0) {
      this.showTrail()
      // Before the indicator, which reads the point and the radius that are set here.
      this.chooseTarget()
      this.showIndicator()
      this.audioByKey(fight.speed === 1 ? 'ult2' : 'ult3')
      return
    }
    if (index === 1) this.openSky()
    else if (index === volleys) {
      this.switchAnim('Skill02End')
      this.channel.end()
    } else if (index > volleys) this.recycleOneEffect('Indicator', 0.75 * fight.speed)
    // Reached by each step but the first, so the closing step, which takes the indicator away,
    // drops a volley as well.
    this.doHit()
  }
  private chooseTarget(): void {
    this.aim()
    this.ultimateShootRadius = hGridToMeter(this.skillAttr(1)[1]!)
  }
  private showIndicator(): void {
    const place = { pos: this.ultimateShootPoint, size: 2 * this.ultimateShootRadius, follow: false }
    const look = { scaleNodes: ['Container'], stopAnimation: 'skill_indicator_out' }
    this.omen.glow(`${EFFECTS}SkillIndicator`, { ...place, ...look }, 'Indicator')
  }
  private openSky(): void {
    this.trail.end()
    const target = this.visual && kv.util.getChildByName(this.visual, ANCHOR)
    this.channel.glow(`${EFFECTS}Skill02ExpLoop`, { target, size: this.radius / 1.25 }, 'Skill02')
    showAround(this, `${EFFECTS}Skill02Exp`, { pos: this.getWorldFirePoint(2), size: this.radius, follow: false })
    this.switchAnim('Skill02Loop', 0.5)
    this.audioByKey('ult1')
  }

  /** A volley: one drop for each slice of the circle, anywhere in it. */
  doHit(): void {
    // With four drops, the second has the slice from 90 to 180 degrees; a random 0.5 puts it at
    // 135. Its distance is a random share of the radius, so drops lie denser near the middle. Each
    // starts 10 m aside and 20 m above its own landing point, hence all fall at the same slant.
    const [drops, radius, expSize, speed, multiple] = this.skillAttr(1).slice(4) as Drops
    const duration = gb.Database.fight_config.getBulletFlyTimeLimit()
    for (let i = 0; i < drops; i++) {
      const bearing = (360 / drops) * (i + random())
      const targetPos = ahead(this.ultimateShootPoint, headingOfBearing(bearing), random() * this.ultimateShootRadius)
      const from = { x: targetPos.x + FROM.x, y: FROM.y, z: targetPos.z }
      const flight = { ...from, targetPos, dir: kv.util.lookAtPos(from, targetPos), speed, duration }
      cast(this, 'naJiaSmallBall', 1, hGridToMeter(radius), {
        prefab: `${EFFECTS}SmallBall`,
        ...flight,
        expSize,
        multiple,
      })
    }
  }
}
entities({ naJia: NaJia })
