// Where a weapon is while it strikes.
import { Animation, Component, type Node, register, type Vec3 } from '#engine'
import { kv } from '#framework/kv'

/** Follows the fire point through a part of a clip, and prints its places: one for each frame. */
export class LogSlashPath extends Component {
  player: Node | null = null
  firePoint: Node | null = null
  sphere: Node | null = null // shows the place
  animation = ''
  time = 0 // s of the clip at its own speed, from where it records
  timeEnd = 0
  speed = 0.5
  private elapsed = 0
  private isDone = false
  private readonly points: Vec3[] = []

  override start(): void {
    const animation = this.player!.first(Animation)!
    animation.play(this.animation)
    const state = animation.state(this.animation)
    if (state) state.speed = this.speed
    this.scheduleOnce(() => kv.log(JSON.stringify(this.points)), this.timeEnd / this.speed + 1)
  }
  override lateUpdate(dt: number): void {
    if (this.isDone) return
    this.elapsed += dt
    const { elapsed, speed } = this
    if (elapsed > this.timeEnd / speed) {
      this.isDone = true
      this.player!.first(Animation)!.pause()
    } else if (elapsed >= this.time / speed) {
      const place = this.firePoint!.worldPos
      this.points.push(place)
      if (this.sphere) this.sphere.worldPos = place
    }
  }
}

/** One place of a clip, at that moment. */
export class LogFirepoint extends Component {
  player: Node | null = null
  firePoint: Node | null = null
  sphere: Node | null = null
  animation = ''
  time = 0 // s

  override start(): void {
    kv.log(this.animation)
    const animation = this.player!.first(Animation)!
    animation.play(this.animation)
    this.scheduleOnce(() => {
      animation.pause()
      const place = this.firePoint!.worldPos
      if (this.sphere) this.sphere.worldPos = place
      kv.log(JSON.stringify(place))
    }, this.time)
  }
}

/** A slash from right to left, and for how many frames the weapon was at each place. */
const slash: [frames: number, x: number, y: number, z: number][] = [
  [8, 1.2, 1.9, 0.1],
  [8, 1.1, 1.7, 0.6],
  [7, 0.8, 1.5, 1],
  [5, 0.4, 1.3, 1.3],
  [7, -0.1, 1.1, 1.4],
  [7, -0.6, 0.9, 1.2],
  [6, -1, 0.8, 0.8],
  [8, -1.2, 0.7, 0.3],
]

/** Puts a copy of the template at each place of a recorded slash. */
export class DrawSlashPath extends Component {
  static override single = true
  template: Node | null = null
  points: Vec3[] = slash.flatMap(([frames, x, y, z]) => Array.from({ length: frames }, () => ({ x, y, z })))

  /** A switch that always reads as off: setting it draws. */
  get flush(): boolean {
    return false
  }
  set flush(_: boolean) {
    kv.log('refresh')
    const template = this.template!
    for (const [i, place] of this.points.entries()) {
      const copy = template.clone()
      copy.name = `${i}`
      copy.parent = template.parent
      copy.worldPos = place
    }
  }
}
register({ LogSlashPath, LogFirepoint, DrawSlashPath })
