import { Component, register } from './component.ts'
import { alphaOf, colorNumber, type Material, materials } from './materials.ts'
import { Changed, mark } from './seam.ts'

/** A recipe in render/shapes/ and what it is given. */
export interface Shape {
  make: string
  [option: string]: unknown
}

/** A figure or a thing in three dimensions. */
export class Mesh extends Component {
  _values: Record<string, number | number[]> | null = null // those that were set; colours as numbers
  _alpha = 1 // that of the tint
  private _shape: Shape | null = null
  private _material: Material | '' = ''
  private _part = ''

  get shape(): Shape | null {
    return this._shape
  }
  set shape(shape: Shape | null) {
    if (shape === this._shape) return
    this._shape = shape
    mark(this.node, Changed.Parts)
  }

  /** Its values are new with each material. */
  get material(): Material | '' {
    return this._material
  }
  set material(material: Material | '') {
    if (material === this._material) return
    this._material = material
    this._values = null
    this._alpha = 1
    mark(this.node, Changed.Parts)
  }

  /** The figure's part that it is drawn with, and all below it, as a weapon in the hand. */
  get part(): string {
    return this._part
  }
  set part(part: string) {
    if (part === this._part) return
    this._part = part
    mark(this.node, Changed.Parts)
  }

  has(name: string): boolean {
    return this._material !== '' && Object.hasOwn(materials[this._material], name)
  }

  /** False when this material has no such value. */
  set(name: string, value: number | string | number[]): boolean {
    if (!this.has(name)) return false
    const values = (this._values ??= {})
    if (typeof value === 'string') {
      if (name === 'tintColor') this._alpha = alphaOf(value)
      values[name] = colorNumber(value)
    } else values[name] = value
    mark(this.node, Changed.Look)
    return true
  }
}
register({ Mesh })
