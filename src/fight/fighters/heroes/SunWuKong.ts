import type { Vec3 } from '#engine'
import { burst } from '#fight/effects/play'
import { HitParam } from '#fight/runtime/combat/hits'
import { fight } from '#fight/runtime/current'
import { entities } from '#fight/runtime/Entity'
import { AttackType, DamageType, EntityType } from '#fight/runtime/enums'
import { hGridToMeter } from '#fight/runtime/field/grid'
import type { AttackTimeline, EntityArgs } from '#fight/runtime/types'
import { kv } from '#framework/kv'
import { _FighterBase } from '../_FighterBase'
import { showAround } from '../base/around'
import { doStream, streamTimes } from '../shared/stream'
import { strike } from '../shared/strike'
import { TimedHero } from '../shared/TimedHero'

const EFFECTS = 'Fight/Effects/Hero/SunWuKong/SunWuKong'
const APART = 4 // grid units from him, or from clone to clone
const ASIDE = 2.5 // degrees: his staff points a little to the side
const MOUTH = 1 // m to both sides, where the fire begins

/** The sweep of the staff, his own and his clones'. */
function showSweep(monkey: _FighterBase, effect = 'Attack'): void {
  const pos = monkey.firePoint[0]?.worldPos ?? monkey.getCenter()
  const rot = { x: 0, y: monkey.angle + 7.5, z: 0 }
  showAround(monkey, EFFECTS + effect, { pos, rot, size: 2.5 * monkey.radius, follow: false })
}

/** Blows hairs into clones of himself, who fight on their own. He breathes fire over all that stand before him. */
export class SunWuKong extends TimedHero {
  private summonPoint: Vec3 = { x: 0, y: 0, z: 0 }
  private previousAngle = 0 // before he turned to a clone
  private summonAngle = Number.NaN // since then
  private ultimateArea: Vec3[] = []

  override doNormalAttack(index: number): void {
    if (index > 0) {
      super.doNormalAttack(index)
      return
    }
    showSweep(this)
    this.audioAttack()
  }

  // ── clones ──

  /** The idle fight knows none. */
  protected override useSkill(): boolean {
    const [wait, most] = (this.relicAttr() ?? this.skillAttr(0)) as [number, number]
    if (this.lastHealTime < wait || this.clones.length >= most || fight.mode.idle) return false
    this.lastHealTime = 0
    this.summonPoint = this.nextPlace()
    this.previousAngle = this.angle
    this.lookAtPos(this.summonPoint)
    this.summonAngle = this.angle
    this.begin(this.skillTimes(), AttackType.Skill1) // the monkey's copy may breathe fire instead
    return true
  }
  protected skillTimes(): AttackTimeline {
    return this.clampSkillTime([662, 728, 860], 1667)
  }
  /** Beside him, away from the last one; the first stands outwards. */
  private nextPlace(): Vec3 {
    const last = this.clones.at(-1)
    const away = this.x < (last?.x ?? 0) ? -1 : 1
    const apart = hGridToMeter(APART) * (this.clones.length >= 2 ? 2 : 1)
    return { x: this.x + away * apart, y: this.y, z: this.z }
  }

  override doSkillAttack1(index: number): void {
    if (index === 0) showSweep(this, 'Summon')
    else if (index === 1) {
      const { x, y, z } = this.summonPoint
      const scale = this.arguments.isSixEar ? this.bodyScale : 1
      burst(`${EFFECTS}SummonClone`, { x, y, z: z + 0.75 }, 4 * scale * hGridToMeter(this.arguments.radius ?? 0.5))
      this.audioRelic()
    } else this.spawnClones()
  }
  spawnClones(): void {
    fight.spawnEntity('sunWuKongClone', this.cloneArgs())
    if (this.type === EntityType.Enemy) fight.logic.addSummonEnemy()
  }
  /** All that he began with, but the strength: a share of his own, without relics. */
  private cloneArgs(): EntityArgs {
    const { arguments: args, attribute } = this
    const [, , life, attack, rest] = this.skillAttr(0) as [0, 0, number, number, number]
    const { maxHp, atk, def, critical } = args.isSixEar
      ? attribute
      : {
          maxHp: attribute.maxHpLevelOnly,
          atk: attribute.atkLevelOnly,
          def: attribute.defLevelOnly,
          critical: attribute.criticalLevelOnly,
        }
    return {
      ...args,
      ...this.summonPoint,
      prefab: `Fight/Entity/SunWuKong${args.skin ? 'Red' : ''}Clone`,
      entity: 'sunWuKongClone',
      type: this.type === EntityType.Player ? EntityType.PlayerClone : EntityType.EnemyClone,
      id: `${args.id}_clone`,
      owner: this,
      isSixEar: false,
      soul: '',
      info: kv.util.deepCopy(args.info),
      petStatus: kv.util.deepCopy(args.petStatus),
      attribute: {
        ...args.attribute,
        maxHp: maxHp * life,
        hp: -1,
        atk: atk * attack,
        def: def * rest,
        critical: critical * rest,
      },
    }
  }

  // ── fire ──

  /** It burns where he fights, also when he still looks at a clone. */
  override doUltimate(): void {
    if (this.angle === this.summonAngle) this.angle = this.previousAngle
    super.doUltimate()
  }
  protected override ultimateTimes(): [number[], number] {
    return streamTimes(this, 400)
  }
  override skill2(): void {
    this.switchAnim('Skill02Start', 1.444)
  }
  override doSkillAttack2(index: number): void {
    doStream(this, index)
  }
  gather(): void {
    this.channel.trail(`${EFFECTS}FireTrail`, this.radius, 'WeaponAnchor1', 'Trail1')
    this.channel.trail(`${EFFECTS}FireTrail`, this.radius, 'WeaponAnchor2', 'Trail2')
    this.audioByKey(fight.speed === 1 ? 'ult1' : 'ult2')
  }
  open(): void {
    const [grids, spread] = this.skillAttr(1) as [number, number]
    const length = hGridToMeter(grids)
    const half = Math.tan((spread * Math.PI) / 360) * length
    const from = this.firePoint[this.arguments.isSixEar ? 1 : 0]?.worldPos ?? { x: this.x, y: this.y, z: this.z }
    const heading = this.angle + ASIDE
    const corners = [
      { x: -MOUTH, y: 0, z: 0 },
      { x: MOUTH, y: 0, z: 0 },
      { x: half, y: 0, z: length },
      { x: -half, y: 0, z: length },
    ]
    this.ultimateArea = corners.map(corner => kv.util.localToWorldByAngle(corner, heading, from))
    this.channel.end()
    void this.channel.play('ult')
    this.channel.glow(`${EFFECTS}Fire`, {
      component: 'SunWuKongFire',
      size: length,
      secondSize: spread,
      pos: from,
      rot: { x: 0, y: heading, z: 0 },
      follow: false,
      speedUpToStop: 2,
    })
    this.switchAnim('Skill02Shoot', 0.75)
  }
  doHit(): void {
    strike(this, AttackType.Skill2, {
      outline: this.ultimateArea,
      layers: this.skillLayers(1),
      strength: this.cachedAttribute,
      type: DamageType.Ranged,
      param: { multiple: this.skillAttr(1)[4] },
    })
  }
  close(): void {
    this.channel.end()
  }
}

/** Fights as well as he can until he falls, or the level is over. He outlives it while the lord may still rise again. */
class SunWuKongClone extends _FighterBase {
  override doNormalAttack(index: number): void {
    if (index > 0) {
      super.doNormalAttack(index)
      return
    }
    showSweep(this)
    const owner = this.arguments.owner as SunWuKong | undefined
    owner?.audioAttack()
  }
  override onLevelFinished(): void {
    super.onLevelFinished()
    if (fight.mode.walked || !fight.logic.waitForReviving) this.onDead(null, new HitParam())
  }
}
entities({ sunWuKong: SunWuKong, sunWuKongClone: SunWuKongClone })
