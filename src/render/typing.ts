// The page's own text field, laid over the edit box in which the player writes.
import { EditBox, type Node, screen } from '#engine'
import { lookOf } from '../engine/fonts'
import { hit } from '../engine/input'
import { page } from './dom'
import { familiesOf } from './faces'
import { NodeView } from './views'

export class Typing {
  private field = document.createElement('input')
  private box: Node | null = null
  private change: (text: string) => void = () => {}
  private finish: () => void = () => {}

  constructor() {
    const { field } = this
    field.style.cssText =
      'position:fixed;padding:0;border:0;margin:0;outline:0;background:none;opacity:0;pointer-events:none;box-sizing:border-box'
    field.autocomplete = 'off'
    field.spellcheck = false
    field.addEventListener('compositionend', () => this.change(field.value))
    field.onblur = () => this.close()
    field.onkeydown = e => {
      // Safari has ended the composition already when its Enter comes; only the code 229 tells
      if (e.key === 'Enter' && !e.isComposing && e.keyCode !== 229) field.blur()
    }
    document.body.append(field)
  }

  /** Phones show their keyboard only for a field that gets the focus within the touch itself, one frame before `open`. */
  prepare(x: number, y: number): void {
    if (!hit(x, y)?.get(EditBox)) return
    this.field.focus({ preventScroll: true })
    setTimeout(() => this.box || this.field.blur(), 300) // the finger had only dragged something
  }

  open(box: Node, text: string, max: number, secret: boolean, change: (text: string) => void, done: () => void): void {
    this.close()
    const { field } = this
    this.box = box
    this.change = change
    this.finish = done
    field.type = secret ? 'password' : 'text'
    field.value = text
    field.placeholder = box.get(EditBox)?.hint ?? ''
    if (max) field.maxLength = max
    else field.removeAttribute('maxlength')
    field.oninput = e => {
      // syllables that are still being put together are no text yet
      if (!(e as InputEvent).isComposing) change(field.value)
    }
    field.style.opacity = '1'
    field.style.pointerEvents = 'auto'
    this.cover(true)
    this.follow()
    field.focus({ preventScroll: true })
  }

  /** Each frame: the field stays on its box, and above the keyboard. */
  follow(): void {
    const { box, field } = this
    if (!box) return
    if (!box.activeInTree) {
      field.blur()
      return
    }
    const pixels = page.w / screen.w
    const { x, y, w, h } = box.worldRect()
    const seen = visualViewport ? visualViewport.offsetTop + visualViewport.height : page.h
    const top = Math.min(page.h - (y + h) * pixels, seen - h * pixels)
    const label = box.get(EditBox)?.label
    const size = (label?.size ?? 30) * pixels
    const { fonts, weight } = lookOf(label?.font ?? 'body')
    Object.assign(field.style, {
      left: `${x * pixels}px`,
      top: `${top}px`,
      width: `${w * pixels}px`,
      height: `${h * pixels}px`,
      font: `${weight} ${size}px ${familiesOf(fonts, field.value || field.placeholder)}`,
      color: label?.color ?? '#000',
      textAlign: label?.alignX ?? 'left',
    })
  }

  private close(): void {
    const { box, field, finish } = this
    if (!box) return
    this.cover(false)
    this.box = null
    field.style.opacity = '0'
    field.style.pointerEvents = 'none'
    finish()
  }

  /** The label below would show the same letters a second time. */
  private cover(on: boolean): void {
    const view = this.box?.get(EditBox)?.label?.node.view
    if (view instanceof NodeView) view.renderable = !on
  }
}
