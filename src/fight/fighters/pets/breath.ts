/*
 * Runs a skill that strikes the same strip of ground several times. doSkill turns the numbers of
 * the first skill into a list of moments; the first breath fixes the strip and lights the fire,
 * each one strikes whoever is in the strip just then, and the last puts the fire out. A subclass
 * supplies the look, the clips and what the struck suffer afterwards.
 */
import type { Vec3 } from '#engine'
import { CollisionHelper } from '#fight/runtime/combat/CollisionHelper'
import { HitParam } from '#fight/runtime/combat/hits'
import { AttackType, DamageType } from '#fight/runtime/enums'
import { hGridToMeter } from '#fight/runtime/field/grid'
import type { _FighterBase } from '../_FighterBase'
import { hittable } from '../shared/hittable'
import { stripAhead } from '../shared/strip'
import { RestingPet } from './kinds'

const AFTER_LAST = 300 // ms

const MOUTH = 2 // m that a breath is wide at its beginning

/** Comes to the front and breathes on all ahead of it, again and again. */
export abstract class BreathingPet extends RestingPet {
  protected override readonly luck = 1
  protected abstract readonly breath: {
    effect: string
    mouth: Pick<Vec3, 'y' | 'z'> // of its model
    begins: number // ms
  }
  private ultimateArea: Vec3[] = []

  protected abstract inhale(): void
  /** What befalls whoever has felt it and lives. */
  protected abstract afflict(target: _FighterBase): void

  protected override appear(): boolean {
    return this.createInFrontOfEnemy()
  }
  protected override doSkill(): void {
    this.calculateAttr()
    // Places of the first skill: 0 rest, 1 luck, 2 length in grids, 3 spread in degrees, 4 ms
    // between breaths, 5 their number, 6 the multiple of a strike. What follows is left to
    // afflict.
    const [, , , , gap, ticks] = this.skill1Attr as [0, 0, 0, 0, number, number]
    // Beginning at 630 with a gap of 200 and 3 ticks, the breaths fall at 630, 830 and 1030 ms and
    // the skill ends at 1330. There must be at least one tick, since the end is reckoned from the
    // last moment.
    const moments = Array.from({ length: ticks }, (_, i) => this.breath.begins + i * gap)
    this.makeAttack(
      [[300, () => this.inhale()], ...moments.map((time, i) => [time, () => this.exhale(i, i === ticks - 1)] as const)],
      moments.at(-1)! + AFTER_LAST,
    )
  }

  /** One alone is both the first and the last. */
  protected exhale(tick: number, isLast: boolean): void {
    // The strip has to be laid before the first strike, which reads it; later breaths use the same
    // one.
    if (tick === 0) this.open()
    this.strike()
    if (isLast) this.channel.end()
  }
  private open(): void {
    const { effect, mouth } = this.breath
    const [, , grids, spread] = this.skill1Attr as [0, 0, number, number]
    const pos = this.getWorldFirePoint(mouth)
    const length = hGridToMeter(grids)
    // The spread is the whole angle, so half of it in radians is spread * π / 360. At 60 degrees
    // and 10 m the far end is about 11.5 m wide.
    const end = 2 * Math.tan((spread * Math.PI) / 360) * length
    this.ultimateArea = stripAhead(pos, this.heading, length, MOUTH, end)
    void this.channel.play('ult')
    const size = { size: length, secondSize: spread }
    const place = { pos, rot: { x: 0, y: this.heading, z: 0 }, follow: false }
    this.channel.glow(`Fight/Effects/Pet/${effect}`, { component: 'XiaoHuoLongFire', ...place, ...size }, 'Fire')
  }
  private strike(): void {
    const area = this.ultimateArea
    const multiple = this.skill1Attr![6]
    const struck = hittable(this.type, this.skill1TargetType, body =>
      CollisionHelper.isPolygonCollider(area, body, 0, 0),
    )
    this.showDebugPolygon(area)
    this.doRangeAttack(struck, null, AttackType.Pet, DamageType.Ranged, this.showPos, HitParam.mediumForce, {
      multiple,
    })
    // The harm comes first, so a foe killed by this breath gets nothing more.
    for (const target of struck) if (target.isAlive()) this.afflict(target)
  }
}
