import { Component, register, stopTweens, type Tween, tween, type Vec3 } from '#engine'

const STEP = 0.02 // seconds
const PATTERN = [
  [5, 7],
  [-6, 7],
  [-13, 3],
  [3, -6],
  [-5, 5],
  [2, -8],
  [-8, -10],
  [3, 10],
  [0, 0],
] as const

/** Shakes its node for a while, around 0 in x and y. The end also ends every other tween of the node. */
export class CameraShake extends Component {
  shaking = false
  origin: Vec3 = { x: 0, y: 0, z: 0 }

  override onLoad(): void {
    this.origin = this.node.pos
  }

  /** Does nothing while it shakes. */
  shake(seconds = 0.6, amplitude = 0.02): void {
    if (this.shaking) return
    this.shaking = true
    const { z } = this.origin
    let motion: Tween = tween(this.node)
    for (const [x, y] of PATTERN) motion = motion.to(STEP, { x: x * amplitude, y: y * amplitude, z })
    motion.loop().start()
    this.scheduleOnce(() => this.rest(), seconds)
  }

  override onDisable(): void {
    if (!this.shaking) return
    this.unschedule()
    this.rest()
  }

  private rest(): void {
    stopTweens(this.node)
    this.node.pos = this.origin
    this.shaking = false
  }
}
register({ CameraShake })
