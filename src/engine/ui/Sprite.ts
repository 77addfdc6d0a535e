import { assets, type Kinds } from '../assets.ts'
import { Component, register } from '../component.ts'
import { Changed, mark } from '../seam.ts'
import { settings } from './settings.ts'

/** What can be set on each shader of pictures. */
const shaders: Record<string, string[]> = {
  light: ['time'], // a moving light over the picture
}

/** A picture. */
export class Sprite extends Component {
  declare frame: string // path or address; '' is none
  declare color: string
  declare alpha: number
  declare grey: boolean // of this picture alone
  declare fit: boolean // the node takes the picture's size
  declare slice: number // border that does not stretch
  declare fill: number
  declare fillBy: 'x' | 'y' | 'turn'
  declare fillStart: number // −1 to 1; below 0 from the other end
  declare shader: string

  _shown: Kinds['frame'] | null = null
  _values: Record<string, number | string | number[]> = {}

  /** The picture that shows now: the old one until the new one is there or has failed. */
  get shown(): Kinds['frame'] | null {
    return this._shown
  }
  /** What the shader was given. */
  get values(): Readonly<Record<string, number | string | number[]>> {
    return this._values
  }

  /** False when the shader has no such value. */
  set(name: string, value: number | string | number[]): boolean {
    if (!shaders[this.shader]?.includes(name)) return false
    this._values[name] = value
    mark(this.node, Changed.Look)
    return true
  }

  /** What didn't come, as when the player was offline, is asked for again with its screen. */
  override _wake(): void {
    if (this.frame && !this._shown) this._load()
  }
  _load(): void {
    const path = this.frame
    if (!path) this._show(null)
    else
      assets.load('frame', path, picture => {
        if (this.isValid && this.frame === path) this._show(picture)
      })
  }
  _show(picture: Kinds['frame'] | null): void {
    this._shown = picture
    mark(this.node, Changed.Look)
    this._fit()
  }
  _fit(): void {
    if (this.fit && this._shown) this.node.setSize(this._shown.w, this._shown.h)
  }
}

settings(
  Sprite,
  {
    frame: '',
    color: '#ffffff',
    alpha: 255,
    grey: false,
    fit: false,
    slice: 0,
    fill: 1,
    fillBy: 'x',
    fillStart: 0,
    shader: '',
  },
  (sprite, name) => {
    mark(sprite.node, Changed.Look)
    if (name === 'frame') sprite._load()
    else if (name === 'fit') sprite._fit()
  },
)
register({ Sprite })
