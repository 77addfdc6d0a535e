import type { Vec3 } from '#engine'
import { entities } from '#fight/runtime/Entity'
import { AttackType } from '#fight/runtime/enums'
import { hGridToMeter } from '#fight/runtime/field/grid'
import type { AttackTimeline } from '#fight/runtime/types'
import type { AttackKind } from '../_FighterBase'
import { Channelling } from '../shared/Channelling'
import { countAfterLevel, countedMs } from '../shared/skillClock'
import { strike } from '../shared/strike'
import { stripAhead } from '../shared/strip'
import { spitThree } from './mouths'

const EFFECTS = 'Fight/Effects/Monster/SanTouShe/SanTouShe'
const OPENS = 370 // ms until the mouths stand open
const SHUTS = 500 // ms that they take after the last hit
const HEADS = [0, 1, 2]
const MOUTH = 3 // first fire points of the flames, and of the ground below them
const GROUND = 6

/** Three heads spit together. From time to time they breathe fire: three strips of it, each of which hurts by itself. */
export class SanTouShe extends Channelling {
  lastFireTime = 0 // ms since then; stands still during a breath
  firing = false
  ultimateAreaes: Vec3[][] = [] // corners of the strips

  override onPreTurnFrame(): void {
    super.onPreTurnFrame()
    if (!this.firing) this.lastFireTime += countedMs(this)
  }
  override onLevelFinished(): void {
    super.onLevelFinished()
    this.lastFireTime = countAfterLevel(this.lastFireTime)
  }
  protected override breakOff(): void {
    super.breakOff()
    this.firing = false
  }

  override makeAttack(timeline: AttackTimeline, kind: AttackKind): void {
    const [cooldown, , gap, hits] = this.skillAttr(0) as [number, number, number, number]
    if (this.firing || this.lastFireTime < cooldown) {
      super.makeAttack(timeline, kind)
      return
    }
    this.lastFireTime = 0
    this.firing = true
    const moments = Array.from({ length: hits }, (_, i) => OPENS + i * gap)
    super.makeAttack(this.clampSkillTime([0, ...moments], moments.at(-1)! + SHUTS), AttackType.Skill1)
  }
  override doNormalAttack(): void {
    spitThree(this, 'sanTouSheBullet', this.getOriginRadius() / 2.5, { prefab: `${EFFECTS}Bullet` })
  }

  override skill1(): void {
    this.switchAnim('Skill01Start')
  }
  override doSkillAttack1(index: number): void {
    if (index === 0) {
      this.cachedAttribute = this.attribute.snapshot() // for the whole breath
      void this.channel.play('ult')
      return
    }
    if (index === 1) {
      this.ultimateAreaes = HEADS.map(head => this.createFire(head))
      this.switchAnim('Skill01Loop')
    }
    const isLast = index === this.skillAttr(0)[3]
    if (isLast) this.switchAnim('Skill01End')
    this.doHit()
    if (isLast) this.breakOff()
  }

  /** Answers the strip that burns before one head. */
  createFire(head: number): Vec3[] {
    const width = this.getOriginRadius()
    const length = hGridToMeter(this.skillAttr(0)[1]!)
    this.channel.glow(
      `${EFFECTS}Fire`,
      {
        component: 'SanTouSheFire',
        size: width,
        secondSize: length,
        pos: this.getWorldFirePoint(MOUTH + head),
        rot: { x: 0, y: this.angle, z: 0 },
        follow: false,
        instantStopNodes: ['GlowAB', 'Glow'],
        speedUpToStop: 2,
      },
      `Fire${head}`,
    )
    return stripAhead(this.getWorldFirePoint(GROUND + head), this.angle, length, width)
  }
  doHit(): void {
    const param = { multiple: this.skillAttr(0)[4] }
    for (const outline of this.ultimateAreaes)
      strike(this, AttackType.Skill1, { outline, layers: this.skillLayers(0), strength: this.cachedAttribute, param })
  }
}
entities({ sanTouShe: SanTouShe })
