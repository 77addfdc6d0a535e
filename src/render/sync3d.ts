// What three.js draws: the fight, and the models that stand in the interface.
import { OrthographicCamera, WebGLRenderer } from 'three'
import { Camera, clock, type Node, scene, screen } from '#engine'
import { belowCanvas } from '../engine/camera'
import { worldMatrix } from '../engine/matrix'
import { meshes } from '../engine/mesh'
import { ALL, Changed, type Changing } from '../engine/seam'
import { Casts } from './casts'
import { Drawn } from './drawn'
import { Models } from './models2d'
import { Clouds } from './particles'
import { Portraits } from './portraits'
import { Poses } from './poses'
import { Space } from './space'
import type { Guest, Half3d, Portrait, Spot, Surface } from './stage'

const DEPTH = 400 // metres that the fight camera sees
const LINE = 2.2 // width of the ink line, in units

/** So far monsters lean back: else one would see only their hats. */
const LEAN = (-18 * Math.PI) / 180
const lean = new Float64Array([1, 0, 0, 0, 0, Math.cos(LEAN), -Math.sin(LEAN), 0, 0, Math.sin(LEAN), Math.cos(LEAN), 0])

const seen = { upY: 1, upZ: 0 } // which way is up for the fight camera

export const create3d = (surface: Surface): Half3d => new World(surface)

class World implements Half3d {
  private renderer: WebGLRenderer
  private poses = new Poses()
  private casts: Casts
  private fight: Space
  private models: Models
  private clouds: Clouds
  private portraits: Portraits
  private eye = new OrthographicCamera()
  private camera: Camera | null = null
  private altered = true // something came or went
  private regrouped = true // something hangs elsewhere than before, or on something else
  private modelOf = (node: Node) => this.models.of(node)

  constructor(private surface: Surface) {
    const { gl, pixi } = surface
    gl.pixelStorei(gl.UNPACK_FLIP_Y_WEBGL, false)
    gl.pixelStorei(gl.UNPACK_PREMULTIPLY_ALPHA_WEBGL, false)
    this.renderer = new WebGLRenderer({ canvas: surface.canvas, context: gl })
    this.renderer.autoClear = false
    this.renderer.sortObjects = false
    this.casts = new Casts(gl)
    this.fight = new Space(this.poses, this.casts, false)
    this.clouds = new Clouds(this.fight.scene, this.poses)
    this.fight.paints.warm(this.renderer)
    pixi.resetState()
    this.models = new Models(surface, this.renderer, this.poses, this.casts)
    this.portraits = new Portraits(this.renderer, this.poses, new Casts(gl))
    this.eye.matrixWorldAutoUpdate = false
    meshes.left = mesh => (mesh._view as Drawn | null)?.leave()
  }

  changed(_node: Changing, what: number): void {
    if (what & (Changed.Children | Changed.Parts)) this.altered = true
    // what is new has all flags, and finds its place by itself
    if (what & Changed.Moved || (what & Changed.Parts && (what & ALL) !== ALL)) this.regrouped = true
  }

  guest(node: Node): Guest | null {
    return this.models.guest(node) ?? this.clouds.guest(node)
  }

  drawSheet(): boolean {
    this.regroup()
    const portraits = this.portraits.draw()
    const models = this.models.draw()
    this.clouds.moveFlat(this.modelOf)
    return models || portraits
  }

  drawFight(): boolean {
    const { camera, renderer, fight, surface } = this
    if (!camera?.node.activeInTree) return false
    const bodies = this.write()
    const world = worldMatrix(camera.node)
    seen.upY = world[5]
    seen.upZ = world[6]
    if (!this.clouds.move3d(seen, lean) && !bodies) return false
    fight.send()
    fight.paints.prepare(2 / screen.w, 2 / screen.h, DEPTH, clock.time)
    renderer.resetState()
    renderer.setRenderTarget(null)
    renderer.setViewport(0, 0, surface.width, surface.height)
    renderer.clearDepth()
    renderer.render(fight.scene, this.look(camera))
    return true
  }

  async portrait(of: Portrait): Promise<ImageData> {
    return (await this.portraits.order(of))!
  }
  paint(of: Portrait, into: Spot): Promise<unknown> {
    return this.portraits.order(of, into)
  }

  resized(): void {}

  dispose(): void {
    meshes.left = null
    for (const mesh of meshes.list) mesh._view = null
    this.clouds.dispose()
    this.fight.dispose()
    this.models.dispose()
    this.casts.dispose()
    this.renderer.dispose()
  }

  /** Finds out for each mesh where it is drawn, and with whom. */
  private regroup(): void {
    const { list } = meshes
    // counted loops where every frame comes by: the others make an object for each round
    for (let i = 0; i < list.length; i++) {
      const view = (list[i]._view ??= new Drawn(list[i])) as Drawn
      // what hangs on it may belong to another part now
      if (view.kind >= 0 && view.kind !== list[i]._kind) this.regrouped = true
    }
    if (this.altered && !this.camera?.node.activeInTree)
      this.camera = scene.all(Camera).find(c => c.node.activeInTree && !belowCanvas(c.node)) ?? null
    for (let i = 0; i < list.length; i++) {
      const mesh = list[i]
      const view = mesh._view as Drawn
      const isNew = view.kind !== mesh._kind
      if (!isNew && !this.regrouped) continue
      const { top } = view
      view.relate()
      if (!isNew && view.top === top) continue
      view.leave()
      if (view.top) this.models.join(view)
      else this.fight.add(view)
    }
    this.clouds.regroup(this.regrouped)
    this.altered = this.regrouped = false
  }

  /** The rows of the fight: first the figures, then what hangs on them. */
  private write(): boolean {
    const { list } = meshes
    let any = false
    for (let i = 0; i < list.length; i++) {
      const view = list[i]._view as Drawn
      if (!view.batch || view.top) continue
      any = true
      if (view.carrier) continue
      view.pose(this.poses)
      this.place(view)
    }
    for (let i = 0; i < list.length; i++) {
      const view = list[i]._view as Drawn
      if (view.carrier && view.batch && !view.top) this.place(view)
    }
    return any
  }

  private place(view: Drawn): void {
    if (view.hasMoved()) {
      view.stand(this.poses, null, lean)
      view.write()
    }
    view.paint(LINE)
  }

  private look({ node, height }: Camera): OrthographicCamera {
    const { eye, surface } = this
    const width = (height * surface.width) / surface.height
    if (eye.top !== height || eye.right !== width || eye.far !== DEPTH) {
      Object.assign(eye, { left: -width, right: width, top: height, bottom: -height, near: 0, far: DEPTH })
      eye.updateProjectionMatrix()
    }
    const world = worldMatrix(node)
    for (let i = 0; i < 16; i++) eye.matrixWorld.elements[i] = world[i]
    eye.matrixWorldInverse.copy(eye.matrixWorld).invert()
    return eye
  }
}
