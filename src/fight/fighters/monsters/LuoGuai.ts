/*
 * Runs a melee monster through four phases: open, going into the shell, hidden, coming out. The
 * frame handler adds up elapse, compares it with the limit of the present phase and calls the step
 * that leads to the next; the parent's walking and biting run in the open phase alone. Three flags
 * tell the phases apart, at most one of them set, and each change of phase starts elapse again
 * from zero. Damage reduction is added on hiding and has to come off once, either when the snail
 * is fully out or when the level ends.
 */
import { turnMs } from '#fight/runtime/clocks'
import type { Damage, HitParam } from '#fight/runtime/combat/hits'
import { fight } from '#fight/runtime/current'
import { entities } from '#fight/runtime/Entity'
import type { NetSyncEntity } from '#fight/runtime/entity/NetSyncEntity'
import type { DamageType } from '#fight/runtime/enums'
import { Performance } from '#framework/config/Types'
import { kv } from '#framework/kv'
import { Channel } from '../shared/Channel'
import { Melee } from './melee'

/** A snail that withdraws into its shell now and then. There it neither walks nor bites, and hardly anything hurts. */
export class LuoGuai extends Melee {
  idleToHideTime = 667 // ms, as the next two
  hideToIdleTime = 833
  elapse = 0 // in its present state
  goingToHide = false
  hiding = false
  unhiding = false
  private readonly glow = new Channel(this)

  override onTurnFrame(): void {
    if (!this.isAlive() || fight.logic.isLogicPause(true, this)) return
    // Until attacks are triggered the clock stands still, so the snail stays in the phase it is
    // in.
    if (fight.logic.isAttackTriggered()) this.elapse += turnMs()
    const { elapse } = this
    const [open, hidden] = this.skillAttr(0) as [number, number]
    if (this.goingToHide) elapse > this.idleToHideTime && this.doHide()
    else if (this.hiding) elapse > hidden && this.doUnHide()
    else if (this.unhiding) elapse > this.hideToIdleTime && this.doUnHideDone()
    else if (elapse > open) this.doGoingToHide()
    else super.onTurnFrame()
  }

  doGoingToHide(): void {
    this.goingToHide = true
    this.enter('IdleToHide')
  }
  doHide(): void {
    this.goingToHide = false
    this.hiding = true
    this.enter('Hide')
    this.harden(1)
    if (kv.config.performance !== Performance.Low) this.createGlowEffect()
  }
  doUnHide(): void {
    this.hiding = false
    this.unhiding = true
    this.enter('HideToIdle')
    this.glow.end()
  }
  doUnHideDone(): void {
    this.unhiding = false
    this.enter('Idle')
    // Taken off here and not in doUnHide, so the shell still protects during the 833 ms of coming
    // out.
    this.harden(-1)
  }
  private enter(clip: string): void {
    this.elapse = 0
    this.switchAnim(clip)
  }
  private harden(sign: 1 | -1): void {
    this.attribute.addDamageReduction(sign * this.skillAttr(0)[2]!)
    this.attribute.calculate()
  }
  createGlowEffect(): void {
    this.glow.glow('Fight/Effects/Monster/LuoGuai/LuoGuaiGlow', { size: 2.5 * this.radius, follow: false })
  }

  /** Stars before its eyes don't bring it out. */
  override idle(speed = 1): void {
    if (!this.goingToHide && !this.hiding && !this.unhiding) super.idle(speed)
  }
  override hit(damage: Damage, type: DamageType, attacker: NetSyncEntity | null, param: HitParam, delay = 0): void {
    super.hit(damage, type, attacker, param, delay)
    if (this.hiding) this.audioByKey('hit', 2)
  }

  override onLevelFinished(): void {
    super.onLevelFinished()
    // Has to be read before the flags are cleared. A snail still on its way in has no reduction
    // yet, so taking it off would leave it weaker than before.
    const isHard = this.hiding || this.unhiding
    this.goingToHide = this.hiding = this.unhiding = false
    this.glow.end()
    this.enter('Idle')
    if (isHard) this.harden(-1)
  }
}
entities({ luoGuai: LuoGuai })
