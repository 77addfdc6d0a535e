import type { Vec3 } from '#engine'
import { headingTo } from '#fight/runtime/angles'
import { turnMs } from '#fight/runtime/clocks'
import { kv } from '#framework/kv'
import { _Projectile } from './_Projectile'

/** Flies straight to somebody, wherever he goes meanwhile, or to a place. It passes everybody on its way. */
export class _StraightLockBullet extends _Projectile {
  lastFrameAngle: number | null = null // heading to where it flies, a turn ago
  targetPos: Vec3 = { x: 0, y: 0, z: 0 }
  private hasArrived = false

  override interpretArgs(): void {
    super.interpretArgs()
    this.target = this.arguments.target ?? null
    this.targetPos = { ...this.arguments.targetPos! }
  }

  override movement(): void {
    if (this.target?.isAlive()) this.targetPos = this.target.getCenter()
    const { targetPos, delta } = this
    if (targetPos.x === this.x && targetPos.z === this.z) this.speed = 0
    else this.angle = headingTo(this, targetPos)
    const way = kv.util.distance3D(this, targetPos)
    const share = way && this.step() / way
    this.x += delta.x = (targetPos.x - this.x) * share
    this.y += delta.y = (targetPos.y - this.y) * share
    this.z += delta.z = (targetPos.z - this.z) * share
    this.updateCollider()
    if (this.visual && way) this.lookAt(targetPos)
  }
  /** Metres in a turn. */
  private step(): number {
    return this.speed * turnMs()
  }
  override alignPosition(): void {
    this.visual?.setPos(this.x, this.y, this.z)
    if (this.visual) this.lookAt(this.targetPos)
  }

  override onLateTurnFrame(): void {
    if (!this.isAlive()) return
    super.onLateTurnFrame()
    if (!this.hasArrived && kv.util.distance3D(this, this.targetPos) <= this.reach()) {
      this.hasArrived = true
      this.damage()
    }
    if (this.ages()) void this.kill()
    this.showZone()
  }
  /** A step; two when it has just flown past somebody who came towards it. */
  private reach(): number {
    const { x, z, targetPos, lastFrameAngle } = this
    if (targetPos.x === x && targetPos.z === z) return this.step()
    const heading = (this.lastFrameAngle = headingTo(this, targetPos))
    const hasPassed = lastFrameAngle !== null && Math.abs(heading - lastFrameAngle) > 90
    return this.step() * (hasPassed ? 2 : 1)
  }

  /** It has arrived. */
  damage(): void {
    void this.kill()
  }
}
