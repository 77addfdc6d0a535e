import { Scene } from 'three'
import { Batch } from './batch'
import type { Drawn } from './drawn'
import { Paints } from './paints'
import type { Poses } from './poses'
import { solidOf } from './solids'

/** A world of its own for three.js: the fight, or the sheet with the models of the interface. */
export class Space {
  readonly scene = new Scene()
  readonly paints: Paints
  private batches: Batch[] = []
  private byLook = new Map<string, Batch>()

  /** `fine`: for few and large ones. */
  constructor(
    readonly poses: Poses,
    private fine: boolean,
  ) {
    this.scene.matrixWorldAutoUpdate = false
    this.paints = new Paints(poses)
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
      batch = new Batch(this.scene, solid, this.paints.of(material))
      this.byLook.set(key, batch)
      this.batches.push(batch)
    }
    drawn.begin(solid)
    batch.add(drawn)
  }

  /** When the rows of a frame are written. */
  send(): void {
    for (let i = 0; i < this.batches.length; i++) this.batches[i].send()
  }

  dispose(): void {
    for (const batch of this.batches) batch.dispose()
    this.paints.dispose()
  }
}
