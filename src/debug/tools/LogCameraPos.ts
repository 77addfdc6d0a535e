import { type Camera, Component, type Node, register } from '#engine'
import { kv } from '#framework/kv'

const CLOSE = 1 // units

/**
 * Moves the fight camera until a point of the ground shows where the layout has its anchor, and measures how long the
 * steps of the layout's grid are on the ground.
 */
export class LogCameraPos extends Component {
  camera: Camera | null = null
  origin3D: Node | null = null
  anchor2D: Node | null = null
  uiCamera: Camera | null = null
  center: Node | null = null
  hGrid: Node | null = null
  vGrid: Node | null = null
  private way = 0 // 0 while it rests

  override start(): void {
    this.scheduleOnce(() => this.begin(), 1)
  }
  private begin(): void {
    const seen = this.project().z
    const wanted = this.anchor2D!.z
    kv.log(seen, wanted)
    this.way = seen > wanted ? -1 : 1
    const [center, across, along] = [this.center!, this.hGrid!, this.vGrid!].map(node =>
      kv.util.screenToWorld(this.uiCamera!.toScreen(node.worldPos), this.camera!),
    )
    kv.log('Grid X ', Math.abs(center!.x - across!.x))
    kv.log('Grid Z ', Math.abs(center!.z - along!.z))
  }
  /** Where the point shows, as the anchor's parent counts. */
  private project() {
    return kv.util.objectTo2D(this.origin3D!, this.camera!, this.anchor2D!.parent!)
  }

  override update(dt: number): void {
    if (!this.way) return
    const rig = this.camera!.node.parent!
    rig.z += this.way * dt
    if (Math.abs(this.project().y - this.anchor2D!.y) > CLOSE) return
    this.way = 0
    kv.log(JSON.stringify(rig.pos))
  }
}
register({ LogCameraPos })
