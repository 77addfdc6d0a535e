import { Component, register } from './component.ts'

/** A recipe in render/shapes/ and what it is given. */
export interface Shape {
  make: string
  [option: string]: unknown
}

/** A figure or a thing in three dimensions. */
export class Mesh extends Component {
  shape: Shape | null = null
  material = ''
  part = '' // the figure's part that it is drawn with, and all below it, as a weapon in the hand
  has(_name: string): boolean {
    return false
  }
  set(_name: string, _value: number | string | number[]): boolean {
    return false
  }
}
register({ Mesh })
