/*
 * Brings a small mushroom into the field in four states: it waits unseen, flies along a curve,
 * lands, and is then an ordinary melee monster. The frame handler adds up elapse and moves on when
 * the time of the state is over, about 1.2 s in all (500, 500 and 198 ms). Creation makes it
 * invincible and lays the curve; the step to Ready lifts the invincibility. The same steps can
 * also run at once, when it is created in a paused walked fight or the level ends.
 */
import type { Vec3 } from '#engine'
import { burst } from '#fight/effects/play'
import { turnMs } from '#fight/runtime/clocks'
import { BezierCurve } from '#fight/runtime/combat/BezierCurve'
import { fight } from '#fight/runtime/current'
import { entities } from '#fight/runtime/Entity'
import type { EntityArgs } from '#fight/runtime/types'
import { Performance } from '#framework/config/Types'
import { kv } from '#framework/kv'
import { Melee } from './melee'

declare module '#fight/runtime/types' {
  interface EntityArgs {
    to?: Vec3 // where it lands
  }
}

enum State {
  Waiting = 0, // inside the large one
  Flying = 1,
  Landing = 2,
  Ready = 3,
}
const BEND = 2.5 // m above the ground

/** Jumps out of a large mushroom. Until it has landed, nobody can touch it. */
export class MoGuXiao extends Melee {
  override deadShadowShowTime = 0.5
  introTime = 500 // ms, as the next two
  summonTime = 500
  summonEndTime = 198
  elapse = 0
  state = State.Waiting
  curve: BezierCurve | null = null

  override onEntityCreate(args: EntityArgs): void {
    super.onEntityCreate(args)
    // No flight here: it is put down where it was created, so the curve stays null and
    // invincibility is never set.
    if (fight.mode.walked && fight.logic.isLogicPause(false, this)) {
      this.land()
      return
    }
    this.invincible = true
    const from = { x: this.x, y: this.y, z: this.z }
    // Whoever creates it must pass a landing point, except in the paused case above.
    const to = args.to!
    this.curve = new BezierCurve(from, { x: (from.x + to.x) / 2, y: BEND, z: (from.z + to.z) / 2 }, to)
  }
  override onVisualCreated(): void {
    super.onVisualCreated()
    // A body made during the wait starts inactive; doSummon shows it later.
    this.visual!.active = this.isSeen()
  }
  override isSeen(): boolean {
    return this.state !== State.Waiting
  }

  override onTurnFrame(): void {
    if (this.state === State.Ready) {
      super.onTurnFrame()
      return
    }
    if (!this.isAlive() || fight.logic.isLogicPause(true, this)) return
    this.elapse += turnMs()
    // Moves before the time is checked, so the frame that ends the flight still takes a step, and
    // doSummonEnd then sets the height to 0.
    if (this.state === State.Flying) this.doCurveMove()
    if (this.state === State.Waiting && this.elapse > this.introTime) this.doSummon()
    else if (this.state === State.Flying && this.elapse > this.summonTime) this.doSummonEnd()
    else if (this.state === State.Landing && this.elapse > this.summonEndTime) this.doIntroDone()
  }

  doSummon(): void {
    this.enter(State.Flying, 'Summon')
    this.showVisual()
  }
  doCurveMove(): void {
    const { elapse, summonTime, delta } = this
    const from = this.curve!.getPos(elapse / summonTime)
    const to = this.curve!.getPos((elapse + turnMs()) / summonTime)
    this.x += delta.x = to.x - from.x
    this.y = Math.max(0, this.y + (delta.y = to.y - from.y))
    this.z += delta.z = to.z - from.z
    this.updateCollider()
  }
  doSummonEnd(): void {
    this.enter(State.Landing, 'SummonEnd')
    this.delta = { x: 0, y: 0, z: 0 }
    this.y = 0
    this.alignPosition()
    if (kv.config.performance !== Performance.Low)
      burst('Fight/Effects/Monster/MoGu/MoGuGround', this.getFoot(), 1.5 * this.radius)
  }
  doIntroDone(): void {
    this.enter(State.Ready, 'Idle')
    this.invincible = false
  }
  private enter(state: State, clip: string): void {
    this.state = state
    this.elapse = 0
    this.switchAnim(clip)
  }
  /** Where it is now. */
  private land(): void {
    // All three steps run in order for their side effects: the body is shown, height and delta
    // become 0, and invincibility ends.
    this.doSummon()
    this.doSummonEnd()
    this.doIntroDone()
  }

  override onLevelFinished(): void {
    super.onLevelFinished()
    if (this.isAlive() && this.state !== State.Ready) this.land()
  }
}
entities({ moGuXiao: MoGuXiao })
