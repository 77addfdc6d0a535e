/*
 * Gives a melee fighter a roar on its own clock, beside his usual blows. Each frame adds the
 * counted time; once enough has passed and he can act, the second skill begins, and its step
 * strengthens the friends nearby. The clock is carried over or not at the end of a level by the
 * same helper that other fighters use.
 */
import { Buff } from '#fight/runtime/combat/Buff'
import { CollisionHelper } from '#fight/runtime/combat/CollisionHelper'
import { fight } from '#fight/runtime/current'
import { entities } from '#fight/runtime/Entity'
import { AttackType, BuffType, SearchEntityType, SearchTargetType } from '#fight/runtime/enums'
import { showAround } from '../base/around'
import { releaser } from '../base/ranged'
import { countAfterLevel, countedMs } from '../shared/skillClock'
import { Melee } from './melee'

/** Roars every few seconds, whatever he is doing: all friends around him hit harder for a while, himself included. */
export class LangRen extends Melee {
  override deadShadowShowTime = 0.5
  lastRoarTime = 0 // ms since then

  override onPreTurnFrame(): void {
    super.onPreTurnFrame()
    const ms = countedMs(this)
    this.lastRoarTime += ms
    // A roar that is due while he can't act is not lost: the clock runs on and he roars in the
    // first counted frame in which he can. Frames that count no time never start one.
    if (!ms || this.lastRoarTime < this.skillAttr(0)[0]! || !this.canBehavior()) return
    // Set back when the roar begins, not when it takes effect. If the attack is cut short, he must
    // wait the full time again.
    this.lastRoarTime = 0
    this.makeAttack(this.clampTimeByAttackSpeed([370], 1000), AttackType.Skill2)
  }
  override onLevelFinished(): void {
    super.onLevelFinished()
    this.lastRoarTime = countAfterLevel(this.lastRoarTime)
  }

  override doSkillAttack2(): void {
    const [, radii, value, duration] = this.skillAttr(0) as [number, number, number, number]
    // The reach is given in his own radii, so a larger one is heard farther: 4 radii of 0.5 make
    // 2.
    const circle = { ...this.getFoot(), radius: radii * this.radius }
    for (const friend of fight.getAllTargets(this.type, SearchEntityType.All, SearchTargetType.Ally)) {
      const { collider } = friend
      if (!collider || friend.isInvincible() || !CollisionHelper.isSphereCollider(circle, collider)) continue
      // Each friend gets a buff of his own, so one's time can run out without touching another's.
      friend.attackUp(new Buff({ type: BuffType.AttackUp, value, duration, ...releaser(this) }))
    }
    showAround(this, 'Fight/Effects/Monster/LangRen/LangRenRoar', { size: 2 * circle.radius })
    fight.presentation.showSphere(circle, circle.radius)
    this.audioByKey('ult', 2)
  }
}
entities({ langRen: LangRen })
