/*
 * A black hole that drags fighters towards its middle and then strikes those around it. Before
 * each turn it works out who is in its ring, lets go of those who have left and pulls the rest.
 * The turn's own step only watches the clock: it bursts once, then waits for the closing to end
 * before it dies. The list of dragged fighters links the two, since each pull has to be taken back
 * when the hole bursts or dies.
 */
import type { _FighterBase } from '#fight/fighters/_FighterBase'
import { hittable } from '#fight/fighters/shared/hittable'
import { headingTo } from '#fight/runtime/angles'
import { HitParam } from '#fight/runtime/combat/hits'
import { fight } from '#fight/runtime/current'
import { entities } from '#fight/runtime/Entity'
import type { NetSyncEntity } from '#fight/runtime/entity/NetSyncEntity'
import { AttackType } from '#fight/runtime/enums'
import { burst } from '../play'
import { _SkillObject } from './_SkillObject'

const STILL = 0.2 // m around its middle: whoever is there is pulled no more

/** Swallows whoever comes near, and bursts in the end. */
class GuanYinpingBlackHole extends _SkillObject {
  private dragged: _FighterBase[] = []
  private hasBurst = false

  protected override showing() {
    return { ...super.showing(), size: 2 * this.arguments.outter! }
  }
  override onVisualCreated(): void {
    super.onVisualCreated()
    if (this.owner) void this.sound.play(this.owner, 'ult2')
  }

  /** Opens, pulls for its duration, closes. */
  private times() {
    const whole = this.duration! / 0.85
    const opens = 0.05 * whole
    const bursts = opens + this.duration!
    // The duration covers only the pulling. With 850 ms the whole is 1000, so it opens until 50,
    // bursts at 900 and ends at 900 + 100 + 102 = 1102.
    return { opens, bursts, ends: bursts + 0.1 * whole + 0.12 * this.duration! }
  }

  /** A pull of this moment still moves its fighter in the same turn. */
  override onPreTurnFrame(): void {
    super.onPreTurnFrame()
    const { owner, arguments: args, x, z } = this
    if (!this.isAlive() || this.hasBurst || !owner || this.elapse < this.times().opens) return
    const near = hittable(owner.type, args.attackTypes!, (_, fighter) => {
      const away = Math.hypot(fighter.x - x, fighter.z - z)
      // A ring, not a disc. With outter 5 and a fighter's radius of 1, he is pulled from 0.7 m up
      // to just under 6 m.
      return away < args.outter! + fighter.radius && away >= STILL + fighter.radius / 2
    })
    // Whoever was held last turn and is out of the ring now must be let go before the list is
    // replaced, or nobody would remember him.
    this.release(fighter => !near.includes(fighter))
    for (const fighter of near) fighter.addDrag(this.pull(fighter))
    this.dragged = near
  }
  private pull(fighter: NetSyncEntity) {
    // The angle is taken anew each turn as the fighter moves. The id tells which hole the pull
    // belongs to.
    return { value: this.arguments.force!, angle: headingTo(fighter, this), target: this.entityId }
  }
  /**
   * Lets go of everybody when no condition is given. The list isn't emptied, so kill goes through
   * the same fighters again after a burst.
   */
  private release(which: (fighter: _FighterBase) => boolean = () => true): void {
    for (const fighter of this.dragged) if (which(fighter)) fighter.removeDrag(this.pull(fighter))
  }

  protected act(): void {
    const { bursts, ends } = this.times()
    if (this.elapse >= bursts && !this.hasBurst) this.explode()
    if (this.elapse >= ends) void this.kill()
  }
  explode(): void {
    const { x, z, arguments: args } = this
    const radius = args.inner!
    // Ends the pulling and keeps act from bursting a second time while the hole closes.
    this.hasBurst = true
    this.release()
    void args.bullet?.kill()
    burst('Fight/Effects/Hero/GuanYinPing/GuanYinpingBlackHoleExp', { x, y: 0, z }, 2 * radius, {
      scaleNodes: ['YuanHuan04', 'YuanHuan05'],
    })
    this.strike(AttackType.Skill2, { radius, multiple: args.damage, force: HitParam.highForce })
    fight.presentation.shakeCamera()
    this.sound.end()
    void this.effect?.stop()
    this.owner?.audioByKey('ult3')
  }

  /** Also when the level ends before it bursts. */
  override kill(): Promise<void> {
    this.release()
    return super.kill()
  }
}
entities({ guanYinpingBlackHole: GuanYinpingBlackHole })
