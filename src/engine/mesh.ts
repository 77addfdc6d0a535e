import { Component, register } from './component.ts'
import { alphaOf, beginnings, colorNumber, type Material, type Values } from './materials.ts'
import { Roll } from './roll.ts'

/** A recipe in render/shapes/ and what it is given. */
export interface Shape {
  make: string
  [option: string]: unknown
}

/** Those that are switched on: the renderer goes through them. */
export const meshes = new Roll<Mesh>()

/** A figure or a thing in three dimensions. Without a shape it only holds what is below it together, as one picture. */
export class Mesh extends Component {
  static inked = true // whether monsters have an ink line, too: weak phones do without
  _slot = -1
  _view: unknown = null // the renderer's
  _values: Values = {} // all that the material has
  _alpha = 1 // that of the tint
  _look = 0 // counts changes of values
  _kind = 0 // counts changes of shape, material and part
  private _shape: Shape | null = null
  private _material: Material | '' = ''
  private _part = ''

  get shape(): Shape | null {
    return this._shape
  }
  set shape(shape: Shape | null) {
    if (shape === this._shape) return
    this._shape = shape
    this._kind++
  }

  /** Its values are new with each material. */
  get material(): Material | '' {
    return this._material
  }
  set material(material: Material | '') {
    if (material === this._material) return
    this._material = material
    this._values = material ? beginnings[material] : {}
    this._alpha = 1
    this._kind++
  }

  /** The figure's part that it is drawn with, and all below it, as a weapon in the hand. */
  get part(): string {
    return this._part
  }
  set part(part: string) {
    if (part === this._part) return
    this._part = part
    this._kind++
  }

  has(name: string): boolean {
    return Object.hasOwn(this._values, name)
  }

  /** False when this material has no such value. */
  set(name: string, value: number | string | number[]): boolean {
    if (!this.has(name)) return false
    if (this._values === beginnings[this._material as Material]) this._values = { ...this._values }
    if (name === 'tintColor') this._alpha = alphaOf(value as string)
    this._values[name] = typeof value === 'string' ? colorNumber(value) : value
    this._look++
    return true
  }

  override _wake(): void {
    meshes.add(this)
  }
  override _sleep(): void {
    meshes.remove(this)
  }
}
register({ Mesh })
