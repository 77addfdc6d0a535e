import { Block, Button, Component, type Node, register, type Vec3 } from '#engine'
import { kv } from '#framework/kv'

type OnClick = (() => void) | null

const WIDER = 150 // by so much a hole begins larger than its target

/**
 * Covers the screen but for a hole that shrinks onto what the player is to tap. Its children are the hole, "Center" or
 * "CenterCircle", and the covers "Left", "Right", "Top" and "Bottom", each anchored on the edge towards the hole.
 */
export class GuideMask extends Component {
  speed = 350 // units per second by which the hole shrinks

  private inited = false
  private local = { x: 0, y: 0 } // the hole's middle
  private animating = false
  private fromWidth = 0
  private fromHeight = 0
  private toWidth = 0
  private toHeight = 0
  private callback: OnClick = null
  private holes: Node[] = []
  private covers: Record<'Left' | 'Right' | 'Top' | 'Bottom', Node> | null = null

  init(): void {
    if (this.inited) return
    this.inited = true
    const child = (name: string) => this.node.find(name)!
    this.holes = [child('Center'), child('CenterCircle')]
    this.covers = { Left: child('Left'), Right: child('Right'), Top: child('Top'), Bottom: child('Bottom') }
    for (const hole of this.holes) kv.ui.setButtonHandlerByNode(hole, () => this.callback?.(), null, 0)
    for (const cover of Object.values(this.covers)) cover.need(Block)
  }

  /** Without a callback the mask leaves taps in the hole to what lies below; `outside` hears of all others. */
  show(
    world: Vec3,
    width: number,
    height: number,
    callback: OnClick = null,
    animate = true,
    outside: OnClick = null,
    circle = false,
  ): void {
    this.init()
    this.local = this.node.parent!.toLocal(world)
    this.holes[0]!.active = !circle
    this.holes[1]!.active = circle
    this.animating = animate
    this.toWidth = width
    this.toHeight = height
    this.fromWidth = width + (animate ? WIDER : 0)
    this.fromHeight = height + (animate ? WIDER : 0)
    this.setByWidthAndHeight(this.local, this.fromWidth, this.fromHeight)
    this.updateCallback(callback, outside)
  }

  updateCallback(callback: OnClick = null, outside: OnClick = null): void {
    this.init()
    this.callback = callback
    for (const hole of this.holes) hole.need(Button).enabled = !!callback
    for (const cover of Object.values(this.covers!)) {
      if (outside) kv.ui.setButtonHandlerByNode(cover, outside, null, 0)
      else kv.ui.removeButtonHandlerByNode(cover)
    }
  }

  override update(dt: number): void {
    if (!this.animating) return
    this.fromWidth -= this.speed * dt
    this.fromHeight -= this.speed * dt
    this.animating = this.fromWidth >= this.toWidth
    if (this.animating) this.setByWidthAndHeight(this.local, this.fromWidth, this.fromHeight)
    else this.setByWidthAndHeight(this.local, this.toWidth, this.toHeight)
  }

  setByWidthAndHeight(center: { x: number; y: number }, width: number, height: number): void {
    this.init()
    const { x, y } = center
    const { w, h } = this.node
    const { Left, Right, Top, Bottom } = this.covers!
    for (const hole of this.holes) place(hole, x, y, width, height)
    place(Left, x - width / 2, 0, x - width / 2 + w / 2, h)
    place(Right, x + width / 2, 0, w / 2 - x - width / 2, h)
    place(Top, x, y + height / 2, width, h / 2 - y - height / 2)
    place(Bottom, x, y - height / 2, width, y - height / 2 + h / 2)
  }
}
register({ GuideMask })

function place(node: Node, x: number, y: number, w: number, h: number): void {
  node.setPos(x, y)
  node.w = Math.max(0, w) // the hole may reach beyond the screen
  node.h = Math.max(0, h)
}
