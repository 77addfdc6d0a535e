/*
 * Strikes twice in his counted skill, each stroke followed by waves, and leaps into one heavy blow
 * as the ultimate. The steps of both attacks are told apart by their index alone, so the lists of
 * times and the branches that read them must stay in the same order. During the leap only the
 * shadow is changed here, by a tween that sizeShadow() replaces on each call. The hooks at the end
 * bring the shadow back to full size when the leap is cut short.
 */
import { tween } from '#engine'
import type { HitParam } from '#fight/runtime/combat/hits'
import { fight } from '#fight/runtime/current'
import { entities } from '#fight/runtime/Entity'
import type { NetSyncEntity } from '#fight/runtime/entity/NetSyncEntity'
import { AttackType } from '#fight/runtime/enums'
import { hGridToMeter } from '#fight/runtime/field/grid'
import type { AttackTimeline } from '#fight/runtime/types'
import { showAround } from '../base/around'
import { CountingHero } from '../shared/CountingHero'
import { sweep } from '../shared/shots'
import type { Slash } from '../shared/slash'
import { strike } from '../shared/strike'

const EFFECTS = 'Fight/Effects/Hero/ShaWuJing/ShaWuJing'
const TILT = 8.955 // degrees, of his first stroke and its waves

/**
 * The strokes share picture, height and moment of the hit, and differ in direction, angle, tilt
 * and length of time.
 */
const stroke = (direction: 1 | -1, angle: number, roll: number, lasts: number, yaw = 0): Slash => ({
  prefab: `${EFFECTS}CircleSlash`,
  at: { x: 0, y: 0.703, z: 0 },
  rot: { x: 0, y: yaw, z: roll },
  direction,
  angle,
  hits: 0.1,
  lasts,
})
const first = stroke(1, 90, TILT, 0.3)
const spin = stroke(-1, 360, 0, 0.5, 120)

/** His strokes send waves up the lane, with his relic in pairs. Then he leaps, and comes down with all his weight. */
export class ShaWuJing extends CountingHero {
  protected override blades = [stroke(-1, 90, -7.812, 0.16)]
  private leap: { stop(): void } | null = null // of his shadow

  protected override bladeSize(): number {
    return (this.arguments.skin === 1 ? 2.25 : 2) * this.radius
  }

  protected skillTimes(): AttackTimeline {
    // Two groups of three: stroke, wave and relic wave at 637, 703 and 901, then the same again at
    // 1156, 1269 and 1467.
    return this.clampSkillTime([637, 703, 901, 1156, 1269, 1467], 2333)
  }
  /** A stroke, its wave, perhaps a second one; and all this once more. */
  override doSkillAttack1(index: number): void {
    // Index 4 gives part 1 and isFirst false: the first wave of the second stroke, which lies
    // flat. Part 2 does nothing without a relic.
    const part = index % 3
    const isFirst = index < 3
    if (part === 0) {
      this.slash(isFirst ? first : spin)
      this.audioAttack()
    } else if (part === 1 || this.relicAttr()) this.sendWave(isFirst ? TILT : 0)
  }
  private sendWave(roll: number): void {
    // The first skill value is dropped, so plain[3] is the fifth of the skill. A relic replaces
    // width, distance and speed, while the multiple stays that of the skill.
    const [, ...plain] = this.skillAttr(0) as [number, number, number, number, number]
    const [wide, far, speed] = this.relicAttr() ?? plain
    // The wave starts at 0.703 above him, the height of the strokes, and has the tilt of the
    // stroke before it.
    sweep(this, 'yanLiangSlash', this.reach(wide!), [far!, speed!], {
      prefab: `${EFFECTS}BigSlash`,
      y: this.y + 0.703,
      rot: { x: 0, y: 0, z: roll },
      multiple: plain[3],
      attackTypes: this.skillLayers(0),
      bulletAttackType: AttackType.Skill1,
    })
  }

  protected override ultimateTimes(): [number[], number] {
    // The trail starts, the shadow shrinks, the shadow grows again, and the blow lands. At speed 1
    // the shrinking takes from 832 to 1432 ms, just short of the third step.
    return [[400, 832, 1465, 1531], 2333]
  }
  override doSkillAttack2(index: number): void {
    if (index === 0) {
      this.channel.trail(`${EFFECTS}SkillSlash`, (this.arguments.skin === 1 ? 1.5 : 1.25) * this.radius)
      this.audioByKey('ult1')
    } else if (index === 1) this.sizeShadow(0, 0.6 / fight.speed)
    else if (index === 2) this.sizeShadow(1, 0.1)
    else {
      // The trail of the first step ends before the blow is shown.
      this.channel.end()
      this.doHit()
    }
  }
  doHit(): void {
    const [grids, spread, push, multiple] = this.skillAttr(1) as [number, number, number, number]
    const radius = hGridToMeter(grids)
    // The push is a length and is converted like the radius; spread goes on as it is.
    strike(this, AttackType.Skill2, { radius, spread, push: hGridToMeter(push), param: { multiple } })
    fight.presentation.shakeCamera()
    const rot = { x: 0, y: this.angle, z: 0 }
    showAround(this, `${EFFECTS}Skill`, { rot, size: 2 * radius, follow: false })
    this.audioUltimate()
  }

  // ── his shadow is small while he is up in the air ──

  private sizeShadow(scale: number, seconds = 0): void {
    const { shadow } = this
    if (!shadow) return
    // A tween still running would go on writing the scale over the new one, also over a value set
    // at once.
    this.leap?.stop()
    if (seconds) this.leap = tween(shadow).to(seconds, { scaleX: scale, scaleY: scale, scaleZ: scale }).start()
    else shadow.scale = scale
  }

  override onVisualCreated(): void {
    super.onVisualCreated()
    // Full size at once, as no seconds are given. The hooks below do the same, since control or
    // death may come while the shadow is at 0.
    this.sizeShadow(1)
  }
  override onLevelFinished(): void {
    super.onLevelFinished()
    this.sizeShadow(1)
  }
  override onDead(killer: NetSyncEntity | null, param: HitParam): void {
    super.onDead(killer, param)
    this.sizeShadow(1)
  }
  override onControl(): void {
    super.onControl()
    this.sizeShadow(1)
  }
}
entities({ shaWuJing: ShaWuJing })
