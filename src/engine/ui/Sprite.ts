import { Component, register } from '../component.ts'

/** A picture. */
export class Sprite extends Component {
  frame = '' // path or address
  color = '#ffffff'
  alpha = 255
  grey = false
  fit = false // the node takes the picture's size
  slice = 0 // border that does not stretch
  fill = 1
  fillBy: 'x' | 'y' | 'turn' = 'x'
  fillStart = 0
  shader = ''
  set(_name: string, _value: number | string | number[]): boolean {
    return false
  }
}
register({ Sprite })
