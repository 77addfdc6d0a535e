// One canvas and one WebGL2 context, on which PixiJS and three.js draw in turn.
import type { Container, WebGLRenderer } from 'pixi.js'
import type { Node } from '#engine'
import type { Changing } from '../engine/seam'

// ---- What the two halves call of each other ----
// `sync3d.ts` exports `create3d(surface: Surface): Half3d`. It is fetched after the first picture and made again
// after a lost context; each time it then hears of every node of the scene, with all flags.

/** What both halves draw on. */
export interface Surface {
  readonly canvas: HTMLCanvasElement
  readonly gl: WebGL2RenderingContext
  readonly pixi: WebGLRenderer // an `ExternalSource` needs it
  width: number // device pixels
  height: number
  scale: number // device pixels in one unit of the interface
}

/** What three.js draws: the fight, and the models that stand in the interface. */
export interface Half3d {
  /**
   * A node changed that PixiJS doesn't draw alone: outside all canvases, or on or below a model in the interface.
   * `node.view` is yours there, but on the node of a guest, where it is the `View` that carries the guest.
   */
  changed(node: Changing, what: number): void
  /** Asked once for a node below a canvas, and again when its components change: what shows its model or particles. */
  guest(node: Node): Guest | null
  /** Called each frame, in this order, after `changed`. True when something was drawn: the context's state is then another. */
  drawSheet(): boolean
  drawFight(): boolean
  /** Draws a figure or a landscape once: pixels from the upper row down, alpha not multiplied in. */
  portrait(of: Portrait): Promise<ImageData>
  /** The surface has another size or scale. */
  resized(): void
  dispose(): void
}

/** A prefab seen by a camera without perspective, on a clear background. */
export interface Portrait {
  w: number // units
  h: number
  scale: number // pixels in a unit
  portrait: string // path of the prefab
  clip?: string
  time?: number // seconds into the clip
  yaw: number // degrees, of the prefab
  pitch: number // how far down the camera looks
  x: number // the point of the plane z = 0 that is in the middle
  y: number
  half: number // metres from there to the upper edge
}

/** A guest among the widgets. PixiJS places it, fades it and cuts it off; the 3D half fills it. */
export interface Guest {
  /** Its y axis points up, as everywhere below the canvases: a three.js target needs no flipping. */
  view: Container
  /**
   * True: one picture of the node and all below it, in the axes of the node's parent; rotation and scale are in the
   * picture already, and only the node's x, y and opacity apply. False: it lies in the node's own axes, below its children.
   */
  whole: boolean
}
