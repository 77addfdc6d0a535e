import { Component, register } from '../component.ts'
import type { Sprite } from './Sprite.ts'

export class ProgressBar extends Component {
  bar: Sprite | null = null
  value = 0
}
register({ ProgressBar })
