import { Component, register } from '../component.ts'
import type { Sprite } from './Sprite.ts'
import { settings } from './settings.ts'

export class ProgressBar extends Component {
  declare bar: Sprite | null // its `fill` follows the value
  declare value: number // 0 to 1
}
settings(ProgressBar, { bar: null, value: 0 }, ({ bar, value }) => {
  if (bar) bar.fill = Math.max(0, Math.min(1, value || 0))
})
register({ ProgressBar })
