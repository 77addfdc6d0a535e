/*
 * Moves a projectile along a curve from its start to a fixed point and strikes there.
 * interpretArgs() lays out the curve and its time, movement() steps along it, and
 * onLateTurnFrame() decides on landing, calling damage() and then kill().
 */
import type { Vec3 } from '#engine'
import { headingTo } from '#fight/runtime/angles'
import { turnMs } from '#fight/runtime/clocks'
import { BezierCurve } from '#fight/runtime/combat/BezierCurve'
import { isHeld } from '#fight/runtime/entity/motion'
import { kv } from '#framework/kv'
import { _Projectile } from './_Projectile'

declare module '#fight/runtime/types' {
  interface EntityArgs {
    damageAtY?: boolean // it strikes where it meets the ground
  }
}

const HEIGHT = 2.5 // m of the bend above the higher end
const MIDDLE = 0.5
/**
 * One scratch point shared by these bullets; movement() must copy it out before the next bullet
 * overwrites it.
 */
const next: Vec3 = { x: 0, y: 0, z: 0 }

/** Thrown in a bow. It passes over everybody and does its work where it lands. */
export class _ParabolicBullet extends _Projectile {
  totalTime = 0 // ms of the whole way
  startPos: Vec3 = { x: 0, y: 0, z: 0 }
  targetPos: Vec3 = { x: 0, y: 0, z: 0 }
  controlPos: Vec3 = { x: 0, y: 0, z: 0 }
  curve!: BezierCurve

  override interpretArgs(): void {
    super.interpretArgs()
    const { targetPos, controlHeight, controlRatio } = this.arguments as Record<string, any>
    const from = { x: this.x, y: this.y, z: this.z }
    // A ratio or height of 0 also falls back to the default.
    const ratio = controlRatio || MIDDLE
    this.startPos = from
    this.targetPos = targetPos
    this.angle = headingTo(from, targetPos)
    // Measured along the straight line, so a higher bend makes it fly faster, not longer.
    this.totalTime = kv.util.distance3D(from, targetPos) / this.speed
    this.controlPos = {
      x: from.x + (targetPos.x - from.x) * ratio,
      y: Math.max(targetPos.y, from.y) + (controlHeight || HEIGHT),
      z: from.z + (targetPos.z - from.z) * ratio,
    }
    this.curve = new BezierCurve(from, this.controlPos, targetPos)
  }

  override movement(): void {
    if (!this.speed || !this.totalTime) return
    this.elapse += turnMs()
    const to = this.curve.getPos(this.elapse / this.totalTime, next)
    const { delta } = this
    // The step must be taken before the position changes, because landing and heading both use it.
    delta.x = to.x - this.x
    delta.y = to.y - this.y
    delta.z = to.z - this.z
    this.x = to.x
    this.y = to.y
    this.z = to.z
    this.updateCollider()
  }

  override onLateTurnFrame(): void {
    if (!this.isAlive()) return
    super.onLateTurnFrame()
    const { damageAtY } = this.arguments
    // With damageAtY it looks one step ahead: at y 0.3 and falling 0.4 a turn it lands now. A way
    // of no length lands at once.
    const hasLanded = !this.totalTime || (damageAtY ? this.y + this.delta.y <= 0 : this.elapse >= this.totalTime)
    if (this.speed && hasLanded) {
      this.damage()
      void this.kill()
    }
    const { x, y, z, delta } = this
    if (this.visual && (delta.x || delta.y || delta.z)) this.lookAt({ x: x + delta.x, y: y + delta.y, z: z + delta.z })
  }
  override onRenderFrame(dt: number): void {
    if (!isHeld(this)) super.onRenderFrame(dt)
  }

  /** It has landed. */
  damage(): void {
    // Ends exactly on the target, even if the last step stopped short or went past.
    this.x = this.targetPos.x
    this.y = this.targetPos.y
    this.z = this.targetPos.z
  }
}
