import { Camera, Component, type Node, register, Sprite, scene, screen, type Vec3 } from '#engine'
import { fight } from '#fight/runtime/current'
import { gridUI } from '#fight/runtime/field/grid'
import { CameraShake } from '#framework/display/CameraShake'
import { kv } from '#framework/kv'
import { EventId } from '#game/constants'
import { drawGrid } from './debugGrid'

const SEAM = 2 // units by which the tiles overlap
const SIDE = 12 * gridUI // as far from the middle a hero may be dropped
const WORLD_ORIGIN: Vec3 = { x: 0, y: 0, z: 0 }

/** A character of an event that stands on the field. */
interface Guest extends Component {
  show(): void
  hide(): void
}

/** The painted ground under all fights. It scrolls as the camera walks on, and its tiles take turns. */
export class FightBg extends Component {
  camera!: Camera // the fight's
  shakeComp!: CameraShake
  bgContainer!: Node
  bgs: Sprite[] = []
  bgHeight = 0 // from one tile to the next
  offset = 0
  originY: number | null = null // where the world's origin was seen first
  gridCreated = false
  draggableArea: Node | null = null
  disableArea: Node | null = null
  eventNodes: Guest[] = []
  private guests = 0 // counts how often they were sent away
  private isAsked = false // for the area
  private readonly seen: Vec3 = { x: 0, y: 0, z: 0 }

  override onLoad(): void {
    this.camera = scene.find('Camera/MainCamera')!.get(Camera)!
    this.shakeComp = this.node.find('Camera')!.need(CameraShake)
    this.bgContainer = this.node.find('Bg')!
    this.bgs = this.bgContainer.children.map(tile => tile.get(Sprite)!)
    this.bgHeight = this.bgs[0]!.node.h - SEAM
    this.offset = (this.bgHeight - screen.design.h) / 2
    kv.event.on(EventId.ANY_TOUCH_START, this.onBgClick, this)
  }

  /** The picture is named by its path. */
  getReady(picture: string): void {
    this.node.active = true
    this.bgContainer.setPos(0, 0, 0)
    this.bgs.forEach((tile, i) => {
      tile.frame = picture
      tile.node.setPos(0, this.offset + (i - 1) * this.bgHeight, 0)
    })
    if (this.isAsked) return
    this.isAsked = true
    kv.pool.get('Fight/UI/Parts/DragableArea', area => {
      this.isAsked = !!area
      if (!area) return
      area.parent = this.node
      area.active = false
      this.draggableArea = area
      this.disableArea = area.find('Disable')
    })
  }

  /** Shows the field before its fight is loaded. */
  setSpriteFrameAsync(path: string): void {
    kv.res.load(path, 'frame', picture => {
      if (picture) this.getReady(path)
    })
  }
  hide(): void {
    this.node.active = false
  }

  /** After every move of the camera. */
  moveBg(): void {
    const { y } = this.project(WORLD_ORIGIN)
    this.originY ??= y
    const moved = y - this.originY
    this.bgContainer.setPos(0, moved, 0)
    const reach = this.bgHeight * (this.bgs.length - 1)
    for (const { node } of this.bgs) {
      if (node.y + moved < this.offset - reach) node.y = this.edge(Math.max) + this.bgHeight
      else if (node.y + moved > this.offset + reach) node.y = this.edge(Math.min) - this.bgHeight
    }
  }
  private edge(further: (a: number, b: number) => number): number {
    let { y } = this.bgs[0]!.node
    for (const { node } of this.bgs) y = further(y, node.y)
    return y
  }

  /** Where the ground is seen, from this node's middle. The answer is used again for the next one. */
  private project(point: Vec3): Vec3 {
    return kv.util.pos3DTo2D(point, this.camera, this.node, this.seen)
  }

  // ── how far ahead a hero may be set down ──

  /** `rows` beyond the hero at `pos` is the limit. Answers where a card may be: least and most x, least and most y. */
  showDraggbleArea(pos: Vec3, rows: number): [number, number, number, number] {
    const { draggableArea, disableArea } = this
    if (!draggableArea) return [0, 0, 0, 0]
    const half = this.node.h / 2
    const limit = this.project(pos).y + rows * gridUI
    draggableArea.active = true
    draggableArea.setPos(0, limit, 0)
    disableArea!.w = 2 * SIDE
    disableArea!.h = half - limit
    return [-SIDE, SIDE, -half, limit]
  }
  hideDraggableArea(): void {
    if (this.draggableArea) this.draggableArea.active = false
  }

  // ── guests ──

  showEventNode(prefab: string, component: string, pos: Vec3): void {
    const { guests } = this
    kv.pool.get(prefab, node => {
      if (!node || guests !== this.guests) return kv.pool.put(node)
      node.parent = this.node
      node.pos = pos
      const guest = node.need<Guest>(component)
      guest.show()
      this.eventNodes.push(guest)
    })
  }
  hideEventNode(): void {
    this.guests++
    for (const guest of this.eventNodes.splice(0)) guest.hide()
  }

  shake(seconds = 0.5, amplitude = 0.2): void {
    this.shakeComp.shake(seconds, amplitude)
  }

  // ── for whoever builds fights ──

  onBgClick(touch: { x: number; y: number }): void {
    fight?.clickEntity(touch)
  }
  toggleGrid(): void {
    const shown = fight.debugGrid
    if (shown && !this.gridCreated) for (const { node } of this.bgs) drawGrid(node.children[0]!)
    this.gridCreated ||= shown
    for (const { node } of this.bgs) node.children[0]!.active = shown
  }
}
register({ FightBg })
