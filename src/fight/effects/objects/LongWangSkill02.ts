import { ahead, headingOfBearing } from '#fight/runtime/angles'
import { turnMs } from '#fight/runtime/clocks'
import { entities } from '#fight/runtime/Entity'
import { hGridToSpeed } from '#fight/runtime/field/grid'
import { _Whirl } from './_Whirl'

/**
 * One of three waterspouts. They run to their places on a ring, circle there, and come down the lane together. The end of
 * the level doesn't stop them.
 */
class LongWangSkill02 extends _Whirl {
  private readonly start = { x: 0, z: 0 }
  private readonly centre = { x: 0, z: 0 } // of the ring

  private get ring() {
    return this.arguments as { centerX: number; centerZ: number; endRadius: number }
  }
  override interpretArgs(): void {
    super.interpretArgs()
    Object.assign(this.start, { x: this.x, z: this.z })
    Object.assign(this.centre, { x: this.ring.centerX, z: this.ring.centerZ })
  }

  protected act(): void {
    const [, , , forms, stays, turnSpeed, speed, , multiple] = this.skill as Numbers
    const before = this.elapse - turnMs()
    const step = before < forms ? 0 : (turnSpeed * turnMs()) / 1000
    if (before < forms) this.form(Math.min(1, this.elapse / forms))
    else {
      if (before >= forms + stays) this.centre.z += hGridToSpeed(speed) * turnMs()
      this.circle(this.centre, step, this.ring.endRadius)
    }
    this.hurt(step, multiple)
    this.endInTime()
  }
  private form(share: number): void {
    const { start, centre, bearing } = this
    const slot = ahead(centre, headingOfBearing(bearing), this.ring.endRadius)
    this.moveTo({ x: start.x + (slot.x - start.x) * share, z: start.z + (slot.z - start.z) * share })
  }

  /** Also while the rules hold everybody. */
  override onRenderFrame(dt: number): void {
    if (this.isAlive()) this.doRenderFrame(dt)
  }
  override onLevelFinished(): void {}
}
entities({ longWangSkill02: LongWangSkill02 })

type Numbers = [
  ring: number,
  orb: number,
  ahead: number,
  forms: number,
  stays: number,
  turnSpeed: number,
  speed: number,
  lasts: number,
  multiple: number,
]
