import { Component, register } from '../component.ts'
import { screen } from '../screen.ts'
import { settings } from './settings.ts'

/** Those that are switched on, lowest first. */
export const canvases: Canvas[] = []

/** A layer of the interface: it fills the screen, its origin is the middle. */
export class Canvas extends Component {
  static override single = true
  static override order = -1e6 // has its size before all that lies on it
  declare order: number // below 0: under the 3D picture

  _fill(): void {
    const { w, h } = screen
    this.node.setPos(w / 2, h / 2)
    this.node.setSize(w, h)
  }
  override _wake(): void {
    canvases.push(this)
    sort()
    this._fill()
  }
  override _sleep(): void {
    canvases.splice(canvases.indexOf(this), 1)
  }
}

const sort = () => canvases.sort((a, b) => a.order - b.order || a.node.index - b.node.index)
screen.onResize(() => {
  for (const canvas of canvases) canvas._fill()
})
settings(Canvas, { order: 0 }, sort)
register({ Canvas })
