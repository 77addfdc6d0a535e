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
  private batches = new Map<string, Batch>()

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
    if (!shape || !material) return
    const solid = solidOf(shape, this.fine)
    const key = `${solid.id} ${material}`
    let batch = this.batches.get(key)
    if (!batch) this.batches.set(key, (batch = new Batch(this.scene, solid, this.paints.of(material))))
    drawn.begin(solid)
    batch.add(drawn)
  }

  /** When the rows of a frame are written. */
  send(): void {
    for (const batch of this.batches.values()) batch.send()
  }

  dispose(): void {
    for (const batch of this.batches.values()) batch.dispose()
    this.paints.dispose()
  }
}
