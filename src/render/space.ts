import { type RawShaderMaterial, Scene } from 'three'
import { Batch } from './batch'
import type { Casts } from './casts'
import type { Drawn } from './drawn'
import { Layer } from './layer'
import { Paints } from './paints'
import type { Poses } from './poses'
import { Rows } from './rows'
import { solidOf } from './solids'

/** A world of its own for three.js: the fight, or the sheet with the models of the interface. */
export class Space {
  readonly scene = new Scene()
  readonly paints: Paints
  private rows: Rows
  private batches: Batch[] = []
  private byLook = new Map<string, Batch>()
  private layers: Layer[] = []
  private byPass = new Map<RawShaderMaterial, Layer>()

  /** `fine`: for few and large ones. */
  constructor(
    readonly poses: Poses,
    private casts: Casts,
    private fine: boolean,
  ) {
    this.scene.matrixWorldAutoUpdate = false
    this.paints = new Paints(poses)
    this.rows = new Rows(casts.gl)
  }

  /** Gives it a row among those that look alike. */
  add(drawn: Drawn): void {
    const { shape, material } = drawn.mesh
    drawn.kind = drawn.mesh._kind
    if (!shape || !material) return
    const solid = solidOf(shape, this.fine)
    const key = `${solid.id} ${material}`
    let batch = this.byLook.get(key)
    if (!batch) {
      const { passes, holed, order } = this.paints.of(material)
      const layers = (of: RawShaderMaterial[]) => of.map((pass, i) => this.layer(pass, order + i))
      batch = new Batch(this.casts, this.rows, solid, layers(passes), layers(holed))
      this.byLook.set(key, batch)
      this.batches.push(batch)
    }
    drawn.begin(solid)
    batch.add(drawn)
  }

  /** When the rows of a frame are written. */
  send(): void {
    for (let i = 0; i < this.layers.length; i++) this.layers[i].begin()
    for (let i = 0; i < this.batches.length; i++) this.batches[i].join()
    this.rows.send()
  }

  dispose(): void {
    for (const batch of this.batches) batch.dispose()
    this.rows.dispose()
    this.paints.dispose()
  }

  private layer(pass: RawShaderMaterial, order: number): Layer {
    let layer = this.byPass.get(pass)
    if (!layer) {
      layer = new Layer(this.casts.gl, this.scene, pass, order)
      this.byPass.set(pass, layer)
      this.layers.push(layer)
    }
    return layer
  }
}
