// Moves all particles and draws them: those of the fight with three.js, those of the interface with PixiJS.
import {
  BufferAttribute,
  CustomBlending,
  DynamicDrawUsage,
  GLSL3,
  InstancedBufferGeometry,
  InstancedInterleavedBuffer,
  InterleavedBufferAttribute,
  Mesh,
  OneFactor,
  OneMinusSrcAlphaFactor,
  RawShaderMaterial,
  type Scene,
} from 'three'
import { clock, type Node, Particles } from '#engine'
import { colorNumber } from '../engine/materials'
import { systems } from '../engine/particles'
import { Swarm } from '../engine/swarm'
import { type Affine, affine } from './affine'
import { Billboards, type Eye, QUAD } from './billboards'
import type { Model } from './model'
import { ACROSS, GLOWS, Motes } from './motes'
import type { Poses } from './poses'
import { Piece, View } from './quads'
import { mote } from './shaders'
import type { Guest } from './stage'
import { Standing } from './standing'

const FRONT: Eye = { upY: 1, upZ: 0 } // how the interface is seen
const OWN = affine()

/** One particle system that is switched on. */
class Cloud extends Standing {
  readonly swarm: Swarm
  related = false
  private color = ''
  private tone = 0
  guest: (Guest & { view: View }) | null = null

  constructor(readonly system: Particles) {
    super(system.node)
    this.swarm = new Swarm(system)
  }

  /** Its colour as a number, read anew only when it changed. */
  get paint(): number {
    if (this.color !== this.system.color) this.tone = colorNumber((this.color = this.system.color))
    return this.tone
  }
}

export class Clouds {
  private motes = new Motes()
  private board = new Billboards()
  private geometry = new InstancedBufferGeometry()
  private mesh: Mesh
  private buffer!: InstancedInterleavedBuffer
  private readonly sent = { start: 0, count: 0 } // what of it the graphics card gets

  constructor(
    scene: Scene,
    private poses: Poses,
  ) {
    const material = new RawShaderMaterial({
      glslVersion: GLSL3,
      vertexShader: mote.vertex,
      fragmentShader: mote.fragment,
      uniforms: { pictures: { value: this.motes.texture }, across: { value: ACROSS } },
      transparent: true,
      depthWrite: false,
      blending: CustomBlending, // what only adds light has no alpha
      blendSrc: OneFactor,
      blendDst: OneMinusSrcAlphaFactor,
    })
    this.mesh = new Mesh(this.geometry, material)
    this.mesh.frustumCulled = this.mesh.matrixAutoUpdate = false
    this.mesh.renderOrder = 100
    this.geometry.setAttribute('position', new BufferAttribute(new Float32Array([-1, -1, 1, -1, 1, 1, -1, 1]), 2))
    this.geometry.setIndex([0, 1, 2, 0, 2, 3])
    scene.add(this.mesh)
    systems.left = system => {
      const cloud = system._view as Cloud | null
      if (cloud) cloud.related = false
    }
  }

  /** In the interface it lies in its node's own axes. */
  guest(node: Node): Guest | null {
    const system = node.get(Particles)
    if (!system) return null
    const cloud = cloudOf(system)
    const { flat } = this.motes
    // whoever was hidden while the graphics card was lost still has the pictures of the one before
    if (cloud.guest?.view.pieces[0].texture !== flat) {
      const view = new View()
      view.blendMode = system.blend
      view.pieces.push(new Piece(view, flat))
      cloud.guest = { view, whole: false }
    }
    return cloud.guest
  }

  regroup(all: boolean): void {
    const { list } = systems
    for (let i = 0; i < list.length; i++) {
      const cloud = cloudOf(list[i])
      if (cloud.related && !all) continue
      cloud.relate()
      cloud.related = true
    }
  }

  /** Those among the widgets, and on models there. */
  moveFlat(modelOf: (node: Node) => Model): void {
    const { list } = systems
    const { board, motes } = this
    for (let i = 0; i < list.length; i++) {
      const cloud = list[i]._view as Cloud
      if (!cloud.inInterface) continue
      board.count = 0
      const model = cloud.top && modelOf(cloud.top.node)
      if (model) cloud.stand(this.poses, model.space, null)
      this.move(cloud, model ? cloud.place : OWN, FRONT)
      if (model) model.strew(board, motes)
      else if (cloud.guest && (board.count || cloud.guest.view.pieces[0].count))
        board.fill(cloud.guest.view.pieces[0], motes)
    }
  }

  /** Those of the fight. False when there are none. */
  move3d(eye: Eye, lean: Affine): boolean {
    const { list } = systems
    const { board } = this
    board.count = 0
    for (let i = 0; i < list.length; i++) {
      const cloud = list[i]._view as Cloud
      if (cloud.inInterface || cloud.swarm.isQuiet) continue
      if (cloud.hasMoved()) cloud.stand(this.poses, null, lean)
      this.move(cloud, cloud.place, eye)
    }
    this.mesh.visible = board.count > 0
    if (!board.count) return false
    if (this.buffer?.array !== board.rows) this.allot()
    this.geometry.instanceCount = board.count
    this.sent.count = board.count * QUAD
    this.buffer.updateRanges[0] = this.sent
    this.buffer.needsUpdate = true
    return true
  }

  dispose(): void {
    systems.left = null
    for (const system of systems.list) system._view = null
    this.geometry.dispose()
    this.motes.dispose()
  }

  private move(cloud: Cloud, place: Affine, eye: Eye): void {
    const { swarm, system } = cloud
    swarm.step(clock.dt, place)
    if (!swarm.count) return
    const picture = this.motes.place(system.picture)
    this.board.add(swarm, place, eye, system.blend === 'add' ? picture + GLOWS : picture, cloud.paint)
  }

  private allot(): void {
    this.buffer = new InstancedInterleavedBuffer(this.board.rows, QUAD)
    this.buffer.setUsage(DynamicDrawUsage)
    const geometry = new InstancedBufferGeometry()
    geometry.index = this.geometry.index
    geometry.setAttribute('position', this.geometry.getAttribute('position'))
    for (const [i, name] of ['middle', 'right', 'up'].entries())
      geometry.setAttribute(name, new InterleavedBufferAttribute(this.buffer, 4, i * 4))
    this.geometry.dispose()
    this.geometry = this.mesh.geometry = geometry
  }
}

const cloudOf = (system: Particles): Cloud => (system._view ??= new Cloud(system)) as Cloud
