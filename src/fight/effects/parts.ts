// Small components that prefabs carry.
import { Animation, Component, Mesh, type Node, register, type Vec3 } from '#engine'
import { fight } from '#fight/runtime/current'
import { random } from '#fight/runtime/random'
import { kv } from '#framework/kv'

/** Leans back as the fight camera looks down, however its parents are turned: the player sees it from the front. */
export class FaceCamara extends Component {
  private readonly facing: Vec3 = { x: 0, y: 0, z: 0 }
  override lateUpdate(): void {
    const eye = fight?.camera?.camera.node
    if (!eye) return
    this.facing.x = eye.rotX
    this.node.worldRot = this.facing
  }
}

/** Does something from time to time. */
export class RandomAnimation extends Component {
  min = 1 // s
  max = 3
  private elapsed = 0
  private next = 0
  private animation!: Animation

  override onLoad(): void {
    this.animation = this.node.get(Animation)!
    this.schedulePlay()
  }
  override update(dt: number): void {
    this.elapsed += dt
    if (this.elapsed < this.next) return
    this.animation.play()
    this.schedulePlay()
  }
  private schedulePlay(): void {
    this.elapsed = 0
    this.next = this.min + random() * (this.max - this.min)
  }
}

/** Turns on and on. */
export class Rotater extends Component {
  angularSpeed = -60 // degrees a second
  override update(dt: number): void {
    this.node.angle += this.angularSpeed * dt
  }
}

/** Light that runs along a line, and may step through the rows of its pattern. */
export class LineRenderContrl extends Component {
  texMoverTotalTime = 1 // s for once along
  texSheetTotalTime = 1 // s for all rows
  texSheetCount = 1
  texTilingVector = -1
  color = '#ffffff'
  private readonly tilingOffset = [0, 0, 0, 0]
  private moved = 0
  private shown = 0 // s of this row
  private row = 1
  private mesh: Mesh | null = null

  override onLoad(): void {
    this.mesh = this.node.get(Mesh)
    this.tilingOffset[0] = this.texTilingVector
    this.tilingOffset[1] = 1 / this.texSheetCount
    this.mesh?.set('mainTilingOffset', this.tilingOffset)
    this.mesh?.set('mainColor', this.color)
  }
  override update(dt: number): void {
    if (!this.mesh) return
    const { tilingOffset, texMoverTotalTime, texSheetTotalTime, texSheetCount } = this
    if (this.moved >= texMoverTotalTime) this.moved = tilingOffset[2] = 0
    else {
      tilingOffset[2]! += dt / texMoverTotalTime
      this.moved += dt
    }
    if (this.shown >= texSheetTotalTime / texSheetCount) {
      this.shown = 0
      if (this.row === texSheetCount) this.row = 0
      tilingOffset[3] = ++this.row / texSheetCount
    } else this.shown += dt
    this.mesh.set('mainTilingOffset', tilingOffset)
  }
}

/** The dragon's clips tell of their moments. */
export class LongWangAnimation extends Component {
  private callbacks: ((() => void) | null | undefined)[] = []
  setCallback(
    ...callbacks: [onRoarBegin?: () => void, onRoarEnd?: () => void, onSkill1?: () => void, onIdle?: () => void]
  ) {
    this.callbacks = callbacks
  }
  roarBegin(): void {
    this.callbacks[0]?.()
  }
  endRoar(): void {
    this.callbacks[1]?.()
  }
  skill01(): void {
    this.callbacks[2]?.()
  }
  idle(): void {
    this.callbacks[3]?.()
  }
}

/** Notes of whoever drew an effect. */
class AlignParticleRot extends Component {
  target: Node | null = null
  offset = 0
}

/** Marks the corners of an area, for whoever builds fighters. */
export class DebugPolygon extends Component {
  private readonly points: Node[] = []
  show(corners: readonly Vec3[]): void {
    const template = this.node.find('Point')!
    if (!this.points.length) this.points.push(template)
    kv.util.syncElementBySource(this.points, corners, template, null, (_, point, corner) => {
      point.pos = corner
    })
  }
}

register({
  AlignParticleRot,
  DebugPolygon,
  FaceCamara,
  LineRenderContrl,
  LongWangAnimation,
  RandomAnimation,
  Rotater,
})
