/*
 * The lord's attacks: volleys, bursting balls, meteors and a timed shot of ice. When an attack is
 * due, useSkill takes the balls if enough others have gone before, else tries the meteors, else
 * shoots volleys; the ice is started apart from this by the turn clock. Balls and ice run as the
 * same attack type, and a flag set before the attack begins tells them apart when its step comes.
 * All but the meteors leave through one sending method, which fills in defaults that each kind may
 * override.
 */
import type { Vec3 } from '#engine'
import { turnMs } from '#fight/runtime/clocks'
import { fight } from '#fight/runtime/current'
import { entities } from '#fight/runtime/Entity'
import { AttackType } from '#fight/runtime/enums'
import { hGridToMeter } from '#fight/runtime/field/grid'
import { chance } from '#fight/runtime/random'
import type { EntityArgs } from '#fight/runtime/types'
import { kv } from '#framework/kv'
import { NewbieFightFlag } from '#game/constants'
import { gb } from '#game/gb'
import { Hero } from '../shared/Hero'
import { cast, launch, takeAim } from '../shared/shots'

const EFFECTS = 'Fight/Effects/Hero/ZhuGeLiang/'
const VOLLEY_GAP = 198 // ms: three turns
const STONE = { first: 440.436, gap: 350, rest: 426.564 } // ms
const SIDE_TURN = 10 // degrees

type Shot = [from: Vec3, aim: Vec3]

const relics = (id: 'lordForwardBullet' | 'lordSideBullet' | 'lordContinueShoot' | 'iceBurst') =>
  fight.logic.getRelicCount(gb.Database.relic[id])

/** Numbers of an advisor's talent, once it is learned. */
function talent(index: 0 | 1): number[] | null {
  const learned = gb.memory.getJunshiTalents()[index]
  return learned?.level ? (gb.Database.talent.getAttr(learned.id, learned.level) as number[] | null) : null
}

/**
 * The lord. Relics widen and repeat his volleys, talents mix in bursting balls and meteors, and one relic adds a shot of
 * ice from time to time. When he falls, the fight is lost.
 */
export class ZhuGeliang extends Hero {
  attackTimes = 0 // since the last balls
  lastIceTime = 0 // ms
  isIceBreaking = false // the next shot is the ice
  private shots: Shot[] = [] // of one volley; the later ones repeat it
  private stonePos: [dx: number, dz: number] | null = null // grid units from him

  override onEntityCreate(args: EntityArgs): void {
    super.onEntityCreate(args)
    fight.cacheLord(this)
  }
  override onVisualCreated(): void {
    const isMet = !gb.NewbieHelper.withoutNewbieFightFlag(NewbieFightFlag.MEET_LORD)
    if (isMet) fight.setCameraTarget(this.visual!)
    super.onVisualCreated()
  }
  protected override startOver(): void {
    this.attackTimes = 0
    this.lastIceTime = 0
    this.isIceBreaking = false
  }

  // ── which attack ──

  protected override useSkill(): boolean {
    // An unlearned talent gives undefined, which no count equals, so the balls never come. With 3,
    // three other attacks go by and the fourth is balls.
    if (this.attackTimes === talent(0)?.[0]) {
      this.attackTimes = 0
      this.begin(this.blow(), AttackType.Skill1)
      return true
    }
    // callMeteors begins the attack itself when it returns true. Either way the attack counts
    // towards the next balls.
    if (!this.callMeteors()) this.shootVolleys()
    this.attackTimes++
    return true
  }

  private blow(steps = this.arguments.normalExecTime ?? []) {
    return this.clampTimeByAttackSpeed(steps, this.arguments.normalDoneTime ?? 0)
  }

  private shootVolleys(): void {
    const [first = 0] = this.arguments.normalExecTime ?? []
    // One volley and one more for each relic: with a first step of 440 and two relics, at 440, 638
    // and 836 ms.
    const volleys = Array.from({ length: relics('lordContinueShoot') + 1 }, (_, i) => first + i * VOLLEY_GAP)
    this.begin(this.blow(volleys), AttackType.Normal)
  }

  private callMeteors(): boolean {
    const [share = 0, stones = 0] = talent(1) ?? []
    // Without stones the chance is not even drawn.
    if (!stones || !chance(share)) return false
    this.stonePos = this.findStonePos()
    // The place is looked for before the attack begins, so that meteors are not called when nobody
    // can be hit, and he falls back to volleys.
    if (!this.stonePos) return false
    const { first, gap, rest } = STONE
    const steps = Array.from({ length: stones }, (_, i) => first + i * gap)
    this.lookForward()
    this.begin(this.clampSkillTime(steps, steps.at(-1)! + rest), AttackType.Skill2)
    return true
  }

  private findStonePos(): [number, number] | null {
    const [cells, , radius] = this.skillAttr(1) as [number, number, number]
    return this.getRandomXZCoorWhichIncludeTarget(cells, hGridToMeter(radius))
  }

  /** The ice waits until he is free, and comes before anything else. */
  override onPreTurnFrame(): void {
    super.onPreTurnFrame()
    // The clock of the ice stands still while the fight is paused, when he is dead and without the
    // relic.
    if (fight.logic.isLogicPause(false, this) || !this.isAlive() || !relics('iceBurst')) return
    this.lastIceTime += turnMs()
    const [interval] = gb.Database.relic.getAttr(gb.Database.relic.iceBurst) as [number]
    // Time keeps adding up while he is busy or has no living target, so an overdue ice goes off on
    // the first turn that lets it.
    if (this.lastIceTime < interval || !this.canBehavior() || this.attacking || !this.target?.isAlive()) return
    this.lastIceTime = 0
    // Must be set before the attack's step comes, for doSkillAttack1 tells ice from balls by it.
    // The attack counter is left alone, so the ice does not bring the balls nearer.
    this.isIceBreaking = true
    if (!fight.logic.isHeroDisable(this.arguments.id ?? '')) this.begin(this.blow(), AttackType.Skill1)
  }

  // ── how it shows ──

  override skill1(ratio = 1): void {
    // Balls and ice have no animation of their own here and use that of the normal attack.
    this.attack(ratio)
  }
  override skill2(ratio = 1): void {
    this.switchAnim('Skill02Start', ratio)
  }

  // ── what he shoots ──

  override doNormalAttack(index: number): void {
    // Laid out at the first step only: the later volleys repeat the same places and directions,
    // even if the target has moved since.
    if (index === 0 && this.firePoint.length) this.shots = this.layOut()
    const normal = { bulletAttackType: AttackType.Normal, speed: this.bulletSpeed }
    for (const shot of this.shots) this.send(shot, 'zhuGeliangBullet', 'ZhuGeliangBullet', normal)
    this.audioAttack()
  }

  /** A row of parallel shots, and pairs beside it that fly outward. Metres from the fire point. */
  private layOut(): Shot[] {
    const { dir } = takeAim(this)
    // Half a metre per relic, which makes one shot more than there are relics: with two the width
    // is 1 and the shots stand at -0.5, 0 and 0.5. These steps are exact in binary, so the loop
    // does not miss the last one.
    const width = relics('lordForwardBullet') / 2
    const shots: Shot[] = []
    for (let x = -width / 2; x <= width / 2; x += 0.5) shots.push([this.beside(x), dir])
    for (let pair = 0; pair < relics('lordSideBullet'); pair++) {
      // The first pair stands half a metre beyond the ends of the row, each further pair another
      // half metre out. With a width of 1 that is 1, then 1.5.
      const x = 0.5 + width / 2 + pair / 2
      for (const side of [-1, 1]) shots.push([this.beside(side * x), { ...dir, y: dir.y + side * SIDE_TURN }])
    }
    return shots
  }
  private beside(offset: number): Vec3 {
    const { x, y, z } = this.firePoint[0]!
    // The offset is added before turning to world space, so the row stays square to the way he
    // faces.
    return kv.util.localToWorldByAngle({ x: x + offset, y, z }, this.angle, this.getFoot())
  }

  /** A fan of balls that burst, or the ice. */
  override doSkillAttack1(): void {
    if (!this.firePoint.length) return
    const { dir } = takeAim(this)
    const from = this.getWorldFirePoint(0)
    if (this.isIceBreaking) {
      // Cleared as soon as it is used, or the next balls would turn to ice as well.
      this.isIceBreaking = false
      this.sendIce([from, dir])
      return
    }
    const [, balls = 0, step = 0] = talent(0) ?? []
    const [speed, reach, multiple] = this.skillAttr(0) as [number, number, number]
    const ball = { speed, expRadius: hGridToMeter(reach), fightCalcParam: { multiple } }
    for (let i = 0; i < balls; i++) {
      // Spreads the fan evenly about the aim: three balls with a step of 12 turn by -12, 0 and 12
      // degrees, and an even number leaves the middle free.
      const aim = { ...dir, y: dir.y + (i - (balls - 1) / 2) * step }
      this.send([from, aim], 'zhuGeliangBallBullet', 'ZhuGeliangBallBullet', ball)
    }
    this.audioByKey('atk1')
  }

  private sendIce(shot: Shot): void {
    const [, speed, size, reach] = gb.Database.relic.getAttr(gb.Database.relic.iceBurst) as number[]
    const ice = {
      speed,
      expRadius: hGridToMeter(reach!),
      fightCalcParam: { multiple: this.skillAttr(0)[4] },
      duration: 2 * gb.Database.fight_config.getBulletFlyTimeLimit(),
    }
    this.send(shot, 'zhuGeliangIceBullet', 'ZhuGeliangIceBullet', ice, hGridToMeter(size!))
    this.audioByKey('atk3')
  }

  private send(
    [from, dir]: Shot,
    key: 'zhuGeliangBullet' | 'zhuGeliangBallBullet' | 'zhuGeliangIceBullet',
    prefab: string,
    more: EntityArgs,
    radius = this.getOriginRadius() / 2,
  ): void {
    const duration = gb.Database.fight_config.getBulletFlyTimeLimit()
    const common = { prefab: EFFECTS + prefab, bulletAttackType: AttackType.Skill1, duration, expRadius: 0 }
    // What the caller passes comes last and wins over the defaults: Skill1, the usual time limit
    // and no burst. Normal shots rely on this to set their own attack type.
    launch(this, key, radius, { ...from, dir, ...common, ...more })
  }

  /** A stone for each step. */
  override doSkillAttack2(index: number): void {
    this.audioUltimate()
    // The stones share one animation, which may end only with the last of them.
    if (index === this.attackCallbacks.length - 1) this.switchAnim('Skill02End')
    // Looks again for each stone, so they follow foes who move. If nobody is in range any more,
    // the place found before the attack began serves; it is set by then, as callMeteors gives up
    // without one.
    const [dx, dz] = this.findStonePos() ?? this.stonePos!
    const [, centerRadius, size] = this.skillAttr(1)
    cast(this, 'zhuGeLiangStone', 1, hGridToMeter(size!), {
      prefab: `${EFFECTS}ZhuGeLiangStone`,
      x: this.x + hGridToMeter(dx),
      y: 0,
      z: this.z + hGridToMeter(dz),
      centerRadius,
    })
  }
}
entities({ zhuGeliang: ZhuGeliang })
