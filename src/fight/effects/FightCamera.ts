import { Camera, Component, type Node, register, tween } from '#engine'
import { fight } from '#fight/runtime/current'
import { vGridToMeter } from '#fight/runtime/field/grid'
import { CameraShake } from '#framework/display/CameraShake'
import { kv } from '#framework/kv'

const START = { y: 150, z: 131.65015800000012 } // m, on the screen that the fight began on
const PITCH = -45
const STOPS = 1 // m short of its place

/**
 * The eye of every fight. It looks down at the lane from behind the heroes and creeps after one of them; it never turns,
 * and never goes back.
 */
export class FightCamera extends Component {
  static override order = -10 // bars and numbers are placed after it has moved

  camera!: Camera
  verticalGridToFollow = 1 // rows that its target may get ahead
  maxSpeed = 5 // m/s
  velocity = 0
  smoothTime = 0.3 // s
  target: Node | null = null
  moving = false
  moveCallback: (() => void) | null = null
  preferDistance = 0 // m behind its target
  followDistance = 0
  focusing = false
  shakeComp!: CameraShake
  private startZ = START.z

  init(onMoved: () => void): void {
    this.startZ = START.z
    const eye = this.node.find('MainCamera')!
    this.camera = eye.get(Camera)!
    this.shakeComp = eye.need(CameraShake)
    this.moveCallback = onMoved
    this.reset()
  }

  /** Back to where every level begins. */
  reset(): void {
    const eye = this.camera.node
    eye.rot = { x: PITCH, y: 0, z: 0 }
    eye.setPos(0, 0, 0)
    this.node.setPos(0, START.y, this.startZ)
    this.velocity = 0
    this.moving = false
    this.focusing = false
  }
  end(): void {
    this.setTarget(null)
  }

  /** The screen has got another shape: from now on, until the fight is over, all that stands is seen from further on. */
  moveStart(way: number): void {
    this.startZ += way
    this.preferDistance += way
    this.node.z += way
    this.moveCallback?.()
  }

  /** Without a distance the target stays where it is on the screen. */
  setTarget(node: Node | null, distance?: number): void {
    this.target = node
    if (!node) return
    this.preferDistance = distance ?? this.node.z - node.z
    this.followDistance = vGridToMeter(this.verticalGridToFollow)
  }
  setMaxSpeed(speed: number): void {
    this.maxSpeed = speed
  }

  override lateUpdate(dt: number): void {
    if (!this.target || this.focusing || !fight?.fighting) return
    if (fight.logic.levelFinished || fight.logic.autoMoving) return
    const lead = this.node.z - this.target.z
    if (this.moving) this.moving = lead > this.preferDistance + STOPS
    else this.moving = lead > this.preferDistance + this.followDistance
    if (this.moving) this.approach(this.target.z + this.preferDistance, dt)
  }

  private approach(goal: number, dt: number): void {
    const { velocity, smoothTime, maxSpeed } = this
    const [z, speed] = kv.util.smoothDamp(this.node.z, goal, velocity, smoothTime, maxSpeed, dt)
    this.node.z = z
    this.velocity = speed
    this.moveCallback?.()
  }

  /** Shows another place of the lane. */
  focus(z: number, seconds: number): void {
    this.focusing = true
    tween(this.node)
      .to(seconds, { z: z + this.preferDistance }, 'quartOut', () => this.moveCallback?.())
      .start()
    this.scheduleOnce(() => {
      this.focusing = false
    }, seconds)
  }

  shake(seconds = 0.5, amplitude = 0.02): void {
    this.shakeComp.shake(seconds, amplitude)
  }
}
register({ FightCamera })
