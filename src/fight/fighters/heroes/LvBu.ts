/*
 * Swings a halberd as the normal attack, strikes a circle ahead of him as the counted skill, and
 * holds a beam as the ultimate. For the beam, doStream() gets the hero and the step, and gather(),
 * open(), doHit() and close() are the parts it has to work with. open() fixes the outline of the
 * beam once, for the picture as well as for the hits. The glow, the trail and the beam share his
 * channel, so ending it clears whatever is showing.
 */
import type { Vec3 } from '#engine'
import { ahead } from '#fight/runtime/angles'
import { fight } from '#fight/runtime/current'
import { entities } from '#fight/runtime/Entity'
import { AttackType } from '#fight/runtime/enums'
import { hGridToMeter } from '#fight/runtime/field/grid'
import type { AttackTimeline } from '#fight/runtime/types'
import { showAround } from '../base/around'
import { CountingHero } from '../shared/CountingHero'
import { sweep } from '../shared/shots'
import type { Slash } from '../shared/slash'
import { doStream, streamTimes } from '../shared/stream'
import { strike } from '../shared/strike'
import { stripAhead } from '../shared/strip'

const EFFECTS = 'Fight/Effects/Hero/LvBu/LvBu'
const ASIDE = 10 // degrees: his halberd points a little to the side

const blade: Slash = {
  prefab: `${EFFECTS}Slash`,
  at: { x: -0.02, y: 0.863, z: 0.095 },
  rot: { x: 12.683, y: 0, z: 17.795 },
  direction: 1,
  angle: 75,
  hits: 0.076,
  lasts: 0.327,
}
const chop: Slash = {
  prefab: `${EFFECTS}HalfSlash`,
  at: { x: 0, y: 0.863, z: -0.176 },
  rot: { x: 0, y: 0, z: 65 },
  direction: 1,
  angle: 90,
  hits: 0.1,
  lasts: 0.1,
}

/** Now and then he brings his halberd down on a whole crowd. A beam of light comes out of its tip, and stays. */
export class LvBu extends CountingHero {
  protected override blades = [blade]
  private ultimateArea: Vec3[] = []

  protected override bladeSize(): number {
    // A radius of 0.5 gives a blade of 1, or 1.125 with skin 1.
    return (this.arguments.skin === 1 ? 2.25 : 2) * this.radius
  }

  protected skillTimes(): AttackTimeline {
    // At the first time the chop is shown, at the second the blow lands and does its damage.
    return this.clampSkillTime([832, 940], 1333, 1.5)
  }
  override doSkillAttack1(index: number): void {
    if (index === 0) {
      this.slash(chop)
      return
    }
    const [, grids, multiple] = this.skillAttr(0)
    // The circle lies ahead of him and not around him: with a radius of 0.5 its middle is 1.5 m
    // away. Damage, picture and the relic's wave all use this one point.
    const centre = ahead(this, this.angle, 3 * this.radius)
    const radius = this.reach(grids!)
    strike(this, AttackType.Skill1, { centre, radius, param: { multiple } })
    const rot = { x: 0, y: this.angle, z: 0 }
    showAround(this, `${EFFECTS}Skill01`, { pos: centre, rot, size: 2 * radius, follow: false })
    this.audioByKey('atk1')
    this.sendTrack(centre)
  }
  /** With his relic the blow runs on over the ground. */
  private sendTrack(from: Vec3): void {
    const [wide, far, speed, multiple, attackTypes] = this.relicAttr<[number, number, number, number, number[]]>() ?? []
    // Without a relic the list is empty and wide is undefined, so nothing is sent and no relic
    // sound is played.
    if (!wide) return
    // The spread puts the start of the wave at the middle of the blow, so it runs on from there.
    const blow = { prefab: `${EFFECTS}RelicSlash`, ...from, multiple, attackTypes }
    sweep(this, 'lvBuRelicSlash', hGridToMeter(wide), [far!, speed!], blow)
    this.audioRelic()
  }

  protected override ultimateTimes(): [number[], number] {
    return streamTimes(this, 720)
  }
  override skill2(): void {
    this.switchAnim('Skill02Start', 1.644)
  }
  override doSkillAttack2(index: number): void {
    doStream(this, index)
  }
  gather(): void {
    this.channel.trail(`${EFFECTS}Skill02Slash`, this.radius)
    this.audioByKey(fight.speed === 1 ? 'ult1' : 'ult2')
  }
  open(): void {
    const [width, length] = this.skillAttr(1).map(hGridToMeter) as [number, number]
    // Without a fire point the beam starts at his own position, copied into a new object.
    const from = this.firePoint[this.arguments.isSixEar ? 1 : 0]?.worldPos ?? { x: this.x, y: this.y, z: this.z }
    const heading = this.angle + ASIDE
    // Kept for doHit(), so the beam burns where it was opened even if he turns afterwards. The
    // picture gets the same start, heading, width and length, and doesn't follow him either.
    this.ultimateArea = stripAhead(from, heading, length, width)
    // Ends the trail of gather(). It has to come before the new glow, or it would put out the beam
    // at once.
    this.channel.end()
    void this.channel.play('ult')
    this.channel.glow(`${EFFECTS}Skill02`, {
      component: 'LvBuSkill02',
      size: width,
      secondSize: length,
      pos: from,
      rot: { x: 0, y: heading, z: 0 },
      follow: false,
      objectNodes: ['Beam'],
    })
    this.switchAnim('Skill02Shoot', 0.75)
  }

  doHit(): void {
    // Needs the outline from open(); without that call it would be empty, or still that of his
    // last beam.
    strike(this, AttackType.Skill2, {
      outline: this.ultimateArea,
      layers: this.skillLayers(1),
      strength: this.cachedAttribute,
      param: { multiple: this.skillAttr(1)[4] },
    })
  }
  close(): void {
    this.channel.end()
  }
}
entities({ lvBu: LvBu })
