// The interface: a view for each node below a canvas. Only nodes that changed are touched.
import { Container } from 'pixi.js'
import { Canvas, type Node, ScrollView, scene } from '#engine'
import { ALL, Changed } from '../engine/seam'
import { canvases } from '../engine/ui/Canvas'
import { slices } from './faces'
import { Letters } from './glyphs'
import type { Half3d, Surface } from './stage'
import { NodeView } from './views'

/** It was drawn by the other half before. */
const OVER = ALL | Changed.Moved

export class Interface {
  readonly below = new Container() // under the 3D picture
  readonly above = new Container()
  private half3d: Half3d | null = null
  private letters: Letters
  private print = 1 // another one has the letters in other places of their texture, or in another size
  private edition = 0
  private scale = 0
  private arrived = 0
  private outdated = 0
  private unwritten = new Set<NodeView>() // letters are on the way
  private unsorted = new Set<NodeView>() // children came, went or changed places
  private trails = new Set<NodeView>()

  constructor(private surface: Surface) {
    this.letters = new Letters(surface.pixi)
  }

  /** Takes over what changed on a node, and gives what of it the 3D half must hear: 0 for nothing. */
  apply(node: Node, changed: number): number {
    let view = node.view as NodeView | null
    let what = changed
    if (!view) {
      // only new ones can be ours: others are adopted by the view of their parent
      if (!(what & Changed.Parts) || !this.belongsHere(node)) {
        // what comes out of the interface leaves its views behind
        if (what & Changed.Children) for (const child of node._children) if (isStray(child)) this.release(child)
        return what
      }
      view = this.create(node)
      what |= ALL
    }
    if (what & Changed.Parts) this.readParts(view)
    if (what & (Changed.Place | Changed.Parts)) view.place(this.scale)
    if (what & Changed.Shown) view.fade()
    if (what & (Changed.Look | Changed.Size | Changed.Parts)) this.paint(view)
    if (what & Changed.Children) this.unsorted.add(view)
    return view.guest?.whole ? what : 0
  }

  /** After all changes of a frame. */
  finish(): void {
    if (this.unsorted.size) {
      for (const view of this.unsorted) this.sort(view)
      this.unsorted.clear()
    }
    sortRoot(this.below, true)
    sortRoot(this.above, false)
    if (this.outdated !== slices.outdated) {
      this.outdated = slices.outdated
      this.letters.forget() // a substitute has drawn some of them
    }
    if (this.arrived !== slices.arrived) {
      this.arrived = slices.arrived
      for (const view of this.unwritten) this.paint(view)
    }
    if (this.trails.size) {
      for (const view of this.trails) {
        if (!view.node.isValid || !view.ribbon) this.trails.delete(view)
        else view.drawTrail()
      }
    }
    // a full texture of letters begins anew, perhaps while they are written; all of a screen fit into the next one
    for (let tries = 0; tries < 2 && this.edition !== this.letters.edition; tries++) this.reprint()
    this.letters.finish()
  }

  /** The surface has another size. In another scale all letters are drawn anew, as big as they show. */
  resized(): void {
    const { height, scale } = this.surface
    for (const root of [this.below, this.above]) {
      root.position.set(0, height)
      root.scale.set(scale, -scale)
    }
    if (scale !== this.scale) this.edition = -1
    this.scale = scale
  }

  /** Whether PixiJS draws this node, and all of it. */
  draws(node: Node): boolean {
    return node.view instanceof NodeView && !node.view.guest?.whole
  }

  /** Writes all texts again: the letters have another size, or other places. */
  private reprint(): void {
    this.edition = this.letters.edition
    this.print++
    for (const root of [this.below, this.above]) for (const child of root.children) this.refresh(child)
  }

  /** The 3D half is there, or gone with all its guests. */
  meet(half3d: Half3d | null): void {
    this.half3d = half3d
    for (const root of [this.below, this.above]) for (const child of root.children) this.askGuests(child)
  }

  /** The graphics card had forgotten all letters. */
  restore(): void {
    this.letters.forget()
  }

  private askGuests(view: Container): void {
    if (!(view instanceof NodeView)) return
    this.readParts(view)
    view.place(this.scale)
    for (const child of [...view.children]) this.askGuests(child)
  }

  private belongsHere(node: Node): boolean {
    const { parent } = node
    if (!parent) return false
    if (parent.view instanceof NodeView) return !parent.view.guest?.whole
    return node.get(Canvas) !== null || (parent !== scene && this.belongsHere(parent))
  }

  private create(node: Node): NodeView {
    const view = new NodeView(node, this.print)
    node.view = view
    // a layer, or what scrolls: its changes leave the others alone, and moving it costs nothing
    const parent = node.parent!
    const scroll = parent.get(ScrollView) ?? parent.parent?.get(ScrollView)
    if (parent.get(Canvas) || scroll?.content === node) view.part()
    if (parent.view instanceof NodeView) this.unsorted.add(parent.view)
    return view
  }

  private readParts(view: NodeView): void {
    const was = view.guest?.whole
    view.readParts(this.half3d)
    if (view.ribbon) this.trails.add(view)
    if (view.guest?.whole && !was) for (const child of view.node._children) if (isStray(child)) this.release(child)
  }

  private paint(view: NodeView): void {
    view.print = this.print
    if (view.paint(this.letters, this.scale)) this.unwritten.delete(view)
    else this.unwritten.add(view)
  }

  /** Puts the views of a node's children into the order of the nodes. */
  private sort(view: NodeView): void {
    let at = view.extras
    if (!view.guest?.whole) {
      if (view.isRestless()) view.part()
      for (const node of view.node._children) {
        if (node.view === null && node.activeInTree) this.adopt(node)
        const child = node.view as NodeView | null // null: never shown yet
        if (!child) continue
        if (view.children[at] !== child) {
          view.addChildAt(child, at)
          // it may have been away while the graphics card was lost, or while letters changed places
          if (child.half3d !== this.half3d) this.askGuests(child)
          if (child.print !== this.print) this.refresh(child)
        }
        at++
      }
    }
    while (view.children.length > at) view.removeChildAt(view.children.length - 1)
  }

  /** Writes its texts again, and those below it. */
  private refresh(view: Container): void {
    if (!(view instanceof NodeView)) return
    this.paint(view)
    for (const child of view.children) this.refresh(child)
  }

  /** A node of the 3D world now hangs in the interface, where nobody announced it. */
  private adopt(node: Node): void {
    if (this.apply(node, OVER)) this.half3d?.changed(node, OVER)
    for (const child of node._children) if (child.activeInTree) this.adopt(child)
  }

  /** A node of the interface now belongs to the 3D world. */
  private release(node: Node): void {
    ;(node.view as NodeView).removeFromParent()
    node.view = null
    this.half3d?.changed(node, OVER)
    for (const child of node._children) if (isStray(child)) this.release(child)
  }
}

const isStray = (node: Node): boolean => node.view instanceof NodeView && !node.get(Canvas)

/** Shows the canvases that are switched on, the lowest first. */
function sortRoot(root: Container, below: boolean): void {
  let at = 0
  for (let i = 0; i < canvases.length; i++) {
    const canvas = canvases[i]!
    const { view } = canvas.node
    if (canvas.order < 0 !== below || !(view instanceof NodeView)) continue
    if (root.children[at] !== view) root.addChildAt(view, at)
    at++
  }
  while (root.children.length > at) root.removeChildAt(root.children.length - 1)
}
