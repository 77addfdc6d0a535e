import { turnMs } from '#fight/runtime/clocks'
import { fight } from '#fight/runtime/current'
import { entities } from '#fight/runtime/Entity'
import { isHeld } from '#fight/runtime/entity/motion'
import { AttackType, EntityType, FightType, PosType } from '#fight/runtime/enums'
import { hGridToMeter } from '#fight/runtime/field/grid'
import type { AttackTimeline } from '#fight/runtime/types'
import { kv } from '#framework/kv'
import { gb } from '#game/gb'
import { _FighterBase, type AttackKind } from '../_FighterBase'
import { launch } from '../shared/shots'

const BULLET = 'Fight/Effects/Monster/DuTengHua/DuTengHuaBullet'
const MOUTHS = [0, 1, 2] // fire points
const UPPER_MOUTHS = [4, 3, 5] // from side to side

/** Three mouths spit together. From time to time they throw poison onto the rear row. */
export class DuTengHua extends _FighterBase {
  lastPoisonTime = 0 // ms since then

  override onVisualCreated(): void {
    super.onVisualCreated()
    this.deadEffectSize = 4 * this.radius
  }
  override onPreTurnFrame(): void {
    super.onPreTurnFrame()
    if (!isHeld(this) && fight.logic.isAttackTriggered()) this.lastPoisonTime += turnMs()
  }
  override onLevelFinished(): void {
    super.onLevelFinished()
    if (fight.type !== FightType.migong) this.lastPoisonTime = 0
  }

  override makeAttack(timeline: AttackTimeline, kind: AttackKind): void {
    if (this.lastPoisonTime < this.skillAttr(0)[0]!) {
      super.makeAttack(timeline, kind)
      return
    }
    this.lastPoisonTime = 0
    super.makeAttack(this.clampTimeByAttackSpeed([350], 833), AttackType.Skill2)
  }

  private get thickness(): number {
    return this.getOriginRadius() / (this.arguments.boss ? 2 : 1.75)
  }

  override doNormalAttack(): void {
    if (!this.firePoint.length) return
    this.bulletGroupTargets = []
    this.lookAtPos(this.targetPos)
    const way = Math.abs(this.z - fight.getLordPos().z)
    const duration = gb.Database.fight_config.getBulletFlyTimeLimit()
    for (const mouth of MOUTHS) {
      const from = this.getWorldFirePoint(mouth)
      const dir = fight.presentation.getBulletDir(this.angle, way, from)
      const flight = { ...from, dir, speed: this.bulletSpeed, duration, group: true }
      launch(this, 'duTengHuaBullet', this.thickness, { prefab: BULLET, ...flight })
    }
    this.audioByKey('atk', 2)
  }

  override doSkillAttack2(): void {
    const marks = this.chooseThree()
    if (!marks.length) return
    const skill = this.skillAttr(0)
    UPPER_MOUTHS.forEach((mouth, i) => {
      const { x, y, z } = marks[i]!
      launch(this, 'duTengHuaPoisonBullet', this.thickness, {
        ...this.getWorldFirePoint(mouth),
        prefab: BULLET,
        targetPos: { x, y, z },
        speed: skill[2],
        expRadius: hGridToMeter(skill[3]!),
        skill,
        attackTypes: this.skillLayers(0),
        damageAtY: true,
      })
    })
    this.audioByKey('atk', 2)
  }
  /** The rear row before the front, the lord last. Side by side, so that their ways don't cross. */
  private chooseThree(): _FighterBase[] {
    const all = fight.getAllTargets(this.type)
    if (!all.length) return []
    kv.util.arrayShuffle(all)
    all.sort((a, b) => rank(a) - rank(b))
    const three = [0, 1, 2].map(i => all[Math.min(i, all.length - 1)]!)
    const side = this.type === EntityType.Enemy ? -1 : 1
    return three.sort((a, b) => side * (a.x - b.x))
  }
}
entities({ duTengHua: DuTengHua })

const rank = ({ posType }: _FighterBase) => (posType === PosType.Lord ? 2 : posType === PosType.Front ? 1 : 0)
