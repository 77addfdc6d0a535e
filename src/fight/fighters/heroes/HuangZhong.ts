/*
 * Shoots plain arrows, a fan of piercing ones as the first skill, and a rain of arrows as the
 * ultimate. The ultimate is planned before it starts: doUltimate() fixes the place of the rain,
 * his lean and the place of the bow in the air, and the later steps only read these. The jump is a
 * pair of tweens on his picture and his shadow, while his position in the fight stays on the
 * ground. Whatever may cut the ultimate short therefore has to put the picture back.
 */
import { type Node, type Tween, tween, type Vec3 } from '#engine'
import { ahead } from '#fight/runtime/angles'
import type { HitParam } from '#fight/runtime/combat/hits'
import { entities } from '#fight/runtime/Entity'
import type { NetSyncEntity } from '#fight/runtime/entity/NetSyncEntity'
import { AttackType, SearchType } from '#fight/runtime/enums'
import { hGridToMeter } from '#fight/runtime/field/grid'
import { below, random } from '#fight/runtime/random'
import type { AttackTimeline } from '#fight/runtime/types'
import { kv } from '#framework/kv'
import { gb } from '#game/gb'
import { fan, Volleys } from '../shared/archery'
import { CountingHero } from '../shared/CountingHero'
import { launch, shoot, takeAim } from '../shared/shots'

const EFFECTS = 'Fight/Effects/Hero/HuangZhong/'
const UP = 3 // m that he jumps
const JUMP = 0.2 // s
const LANDS = 500 // ms after his last volley

/** A great arrow of his pierces whole rows; with his relic there are three. Then he jumps up, and arrows rain down. */
export class HuangZhong extends CountingHero {
  private readonly volleys = new Volleys(this, { first: 632, draws: 266, rests: 0 })
  /**
   * Set by doUltimate() and then left alone, so the ring, the glow and each volley agree on one
   * place even if the foes walk on.
   */
  private rain: Vec3 = { x: 0, y: 0, z: 0 } // the middle of where it falls
  private bow: Vec3 = { x: 0, y: 0, z: 0 } // while he is up there
  private pitch = 0 // degrees that he leans forward
  private jumps: Tween[] = []

  override doNormalAttack(): void {
    shoot(this, 'huangZhongBullet', `${EFFECTS}HuangZhongBullet`, { skill: this.skillAttr(0) })
  }

  protected skillTimes(): AttackTimeline {
    // The three times are the steps of doSkillAttack1(): draw the bow, shoot, and end the glow.
    return this.clampSkillTime([317, 766, 866], 1133)
  }
  override doSkillAttack1(index: number): void {
    if (index === 0) {
      this.charge({ target: this.firePoint[0] ?? this.visual })
      this.audioRelic()
    } else if (index === 1) this.shootGreatArrows()
    else this.channel.end()
  }
  private shootGreatArrows(): void {
    // The glow can fall back on his picture, but the arrows need a real fire point to start from.
    if (!this.firePoint.length) return
    const [, grids, speed, duration, multiple] = this.skillAttr(0)
    // Without a relic the defaults leave one arrow. The relic changes only the number and the
    // spacing; reach, speed, duration and multiple still come from the skill.
    const [arrows = 1, apart = 30] = this.relicAttr() ?? []
    const { from, dir } = takeAim(this)
    for (const aim of fan(this, dir, arrows, apart))
      launch(this, 'huangZhongBigBullet', hGridToMeter(grids!), {
        ...from,
        prefab: `${EFFECTS}HuangZhongBigBullet`,
        dir: aim,
        speed,
        duration,
        penetrate: true,
        bulletAttackType: AttackType.Skill1,
        fightCalcParam: { multiple },
        targetTypes: this.skillLayers(0),
      })
  }

  // ── the rain ──

  override doUltimate(): void {
    // Each value goes through the conversion, but only the first two are lengths in grid units, so
    // only these are taken here.
    const [range, radius] = this.skillAttr(1).map(hGridToMeter) as [number, number]
    const { Center } = SearchType
    const [x, z] = this.getXZCoorWhichIncludeMostTarget(range, radius, Center, Center)
    this.rain = { x, y: 0, z }
    // The order matters from here on: handAt() reads both his angle and his pitch, so he must have
    // turned and the lean must be known before the bow is placed. The steps started by
    // super.doUltimate() then find all of it ready.
    this.lookAtPos(this.rain)
    const top = { x: this.x, y: this.y + UP, z: this.z }
    this.pitch = -kv.util.lookAtPos(top, this.rain).x
    this.bow = this.handAt(top)
    super.doUltimate()
  }
  /** His fire points don't jump with him. */
  private handAt(top: Vec3): Vec3 {
    const hand = this.firePoint[0]
    if (!hand) return top
    // The fire point's local position is scaled, leaned and turned as his picture will be, and
    // then set off from the top of the jump instead of from where he stands now.
    const scale = hand.parent!.scaleY
    return kv.util.localToWorld(hand.pos, { x: this.pitch, y: this.angle, z: 0 }, top, { x: scale, y: scale, z: scale })
  }
  protected override ultimateTimes(): [number[], number] {
    const [, , volleys, gap] = this.skillAttr(1) as [0, 0, number, number]
    const [steps, last] = this.volleys.times(volleys, gap)
    // If the last volley comes at 2000 ms, he lands at 2500 and the ultimate ends at 2733. The
    // landing is added as the last step, behind those of the volleys.
    return [[...steps, last + LANDS], last + LANDS + 233]
  }
  override skill2(ratio: number): void {
    this.switchAnim('Skill02Start', ratio)
  }
  override doSkillAttack2(index: number): void {
    const [, , volleys] = this.skillAttr(1)
    // With 3 volleys, step 0 is the jump, steps 1 to 6 go to the volleys and step 7 is the
    // landing. The volleys' step() tells which of its steps lets arrows fall.
    if (index === 0) this.jump()
    else if (index > 2 * volleys!) {
      this.switchAnim('Skill02End')
      this.channel.end()
      this.move(0, 0, 1, JUMP)
    } else if (this.volleys.step(index)) this.letRain()
  }
  private jump(): void {
    // The skill gives a radius, the ring wants its full width.
    const size = 2 * hGridToMeter(this.skillAttr(1)[1]!)
    const ring = {
      pos: this.rain,
      size,
      follow: false,
      scaleNodes: ['Container'],
      stopAnimation: 'skill_indicator_out',
    }
    this.channel.glow(`${EFFECTS}SkillIndicator`, ring, 'Indicator')
    this.move(UP, this.pitch, 0.75, JUMP)
    // The glow is pinned to the computed place of the bow, because the fire point stays below.
    this.charge({ pos: this.bow, follow: false })
  }

  /** More of them fall in the middle. */
  private letRain(): void {
    const [, radius, , , arrows] = this.skillAttr(1) as [0, number, 0, 0, number]
    // A division, so a scale of 0.5 doubles the size handed to launch(); for anybody but a
    // isSixEar copy it changes nothing.
    const smaller = this.arguments.isSixEar ? gb.Database.fight_config.getSixEarsSkillScale() : 1
    const flight = { speed: this.bulletSpeed, duration: gb.Database.fight_config.getBulletFlyTimeLimit() }
    for (let i = 0; i < arrows; i++) {
      // With a radius of 4 m and a random share of 0.5, the arrow lands 2 m from the middle. An
      // even share puts about half the arrows within those 2 m, though that is just a quarter of
      // the area.
      const targetPos = ahead(this.rain, below(360), hGridToMeter(radius) * random())
      launch(this, 'huangZhongStone', this.getOriginRadius() / smaller, {
        ...this.bow,
        prefab: `${EFFECTS}HuangZhongStone`,
        dir: kv.util.lookAtPos(this.bow, targetPos),
        ...flight,
        targetPos,
        ignoreY: false,
        bulletAttackType: AttackType.Skill2,
      })
    }
    this.audioUltimate()
  }

  private charge(place: { target?: Node | null; pos?: Vec3; follow?: boolean }): void {
    this.channel.glow(`${EFFECTS}HuangZhongCharge`, place)
  }

  // ── his picture alone jumps ──

  private move(height: number, rotX: number, shadowScale: number, seconds: number): void {
    // Old tweens stop first, or the jump and the landing would pull at the same nodes together.
    for (const jump of this.jumps) jump.stop()
    const { animationRoot, shadow, visual } = this
    if (!animationRoot || !shadow || !visual) return
    // The height is in metres but y is in the scaled units of his picture: 3 m at a scale of 1.5
    // becomes 2.
    const y = height / visual.scaleY
    const scales = { scaleX: shadowScale, scaleY: shadowScale, scaleZ: shadowScale }
    this.jumps = [tween(animationRoot).to(seconds, { y, rotX }), tween(shadow).to(seconds, scales)]
    for (const jump of this.jumps) jump.start()
  }
  private land(): void {
    // Back to the ground in no time, with no lean and a full shadow. Death, control and the end of
    // a level call this, since the landing step may then not come; without it he could stay in the
    // air.
    this.move(0, 0, 1, 0)
  }
  override onVisualCreated(): void {
    super.onVisualCreated()
    this.land()
  }
  override onLevelFinished(): void {
    super.onLevelFinished()
    this.land()
  }
  override onDead(killer: NetSyncEntity | null, param: HitParam): void {
    super.onDead(killer, param)
    this.land()
  }
  override onControl(): void {
    super.onControl()
    this.land()
  }
}
entities({ huangZhong: HuangZhong })
