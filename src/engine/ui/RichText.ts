import { assets } from '../assets.ts'
import { register } from '../component.ts'
import type { Touch, Touchable, TouchKind } from '../input.ts'
import { parse } from '../marks.ts'
import { layoutText, type Piece } from '../text.ts'
import { Label } from './Label.ts'
import { settings } from './settings.ts'

const NEAR = 20 // units from a marked word at which a finger still means it

/** A text with marks: <color=#56e600>…</color> <size=30> <b> <img=name/> <click=name,arg> <br/> */
export class RichText extends Label implements Touchable {
  declare colorTags: boolean // false: all of it in the label's own colour
  declare images: Record<string, string> // paths by the names in the marks
  onTag: ((name: string, arg: string) => void) | null = null // a tap on words marked with `click`

  private _asked = new Set<string>()

  override pieces(): Piece[] {
    const base = super.pieces()[0]!
    return parse(base.text, base, this.colorTags, name => this.picture(name))
  }

  /** Square until it is loaded. */
  private picture(name: string): Pick<Piece, 'image' | 'ratio'> | null {
    const image = this.images[name]
    if (!image) return null
    const frame = assets.get('frame', image)
    if (!frame && !this._asked.has(image)) {
      this._asked.add(image)
      assets.load('frame', image, loaded => {
        if (loaded && this.isValid) this._changed()
      })
    }
    return { image, ratio: frame?.h ? frame.w / frame.h : 1 }
  }

  /** Only the marked words take touches. */
  _takes(x: number, y: number): boolean {
    return !!this.onTag && !!this.tagAt(x, y)
  }
  _touched(kind: TouchKind, touch: Touch): void {
    const tag = kind === 'end' && this.tagAt(touch.x, touch.y)
    if (tag && tag === this.tagAt(touch.startX, touch.startY)) this.onTag?.(...tag)
  }
  private tagAt(x: number, y: number): Piece['tag'] {
    const at = this.node.toLocal({ x, y, z: 0 })
    let nearest = NEAR
    let found: Piece['tag'] = null
    for (const run of layoutText(this).runs) {
      if (!run.tag) continue
      const aside = Math.max(run.x - at.x, 0, at.x - run.x - run.w)
      const above = Math.max(run.y - at.y, 0, at.y - run.y - run.size)
      const distance = Math.max(aside, above)
      if (distance >= nearest) continue
      nearest = distance
      found = run.tag
    }
    return found
  }
}

settings(RichText, { colorTags: true, images: Object.freeze({}) }, rich => rich._changed())
register({ RichText })
