import { assets } from '../assets.ts'
import { register } from '../component.ts'
import { parse } from '../marks.ts'
import type { Piece } from '../text.ts'
import { Label } from './Label.ts'
import { settings } from './settings.ts'

/** A text with marks: <color=#56e600>…</color> <size=30> <b> <img=name/> <click=name,arg> <br/> */
export class RichText extends Label {
  declare colorTags: boolean // false: all of it in the colour of the label
  declare images: Record<string, string> // paths by the names in the marks
  onTag: ((name: string, arg: string) => void) | null = null // a tap on marked words

  private _asked = new Set<string>()

  override pieces(): Piece[] {
    const [base] = super.pieces()
    return parse(this.text, base!, this.colorTags, name => this.picture(name))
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
    return { image, ratio: frame ? frame.w / frame.h : 1 }
  }
}

settings(RichText, { colorTags: true, images: {} }, rich => rich._changed())
register({ RichText })
