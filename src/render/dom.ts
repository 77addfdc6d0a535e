// What the page tells the scene: touches, size, hiding, errors.
import { EditBox, screen } from '#engine'
import { failed, hidden, shown, touchEnded } from '../engine/host'
import { hit, roll, touch } from '../engine/input'
import { resized } from '../engine/screen'

const LINE = 40 // pixels; some wheels count in lines

/** The page's size and what notches and round corners leave free of it, in its own pixels. */
export const page = { w: 0, h: 0, safe: { left: 0, right: 0, top: 0, bottom: 0 } }

/** The canvas fills the page. */
export function makeCanvas(): HTMLCanvasElement {
  const canvas = document.createElement('canvas')
  document.documentElement.style.cssText = 'height:100%;overflow:hidden;overscroll-behavior:none'
  document.body.style.cssText = 'margin:0;height:100%;overflow:hidden;background:#1e1230'
  canvas.style.cssText =
    'position:fixed;inset:0;width:100%;height:100%;display:block;touch-action:none;user-select:none;-webkit-user-select:none'
  document.body.append(canvas)
  return canvas
}

/** `touched` runs inside the browser's event, where sound and text fields may begin. */
export function watchPage(canvas: HTMLCanvasElement, touched: (x: number, y: number) => void): void {
  const edges = document.createElement('div')
  edges.style.cssText = `position:fixed;visibility:hidden;${['left', 'right', 'top', 'bottom']
    .map(side => `padding-${side}:env(safe-area-inset-${side})`)
    .join(';')}`
  document.body.append(edges)
  const measure = () => {
    page.w = canvas.clientWidth || innerWidth
    page.h = canvas.clientHeight || innerHeight
    const style = getComputedStyle(edges)
    page.safe.left = Number.parseFloat(style.paddingLeft)
    page.safe.right = Number.parseFloat(style.paddingRight)
    page.safe.top = Number.parseFloat(style.paddingTop)
    page.safe.bottom = Number.parseFloat(style.paddingBottom)
  }
  measure()
  const observer = new ResizeObserver(() => {
    measure()
    resized()
  })
  try {
    // also when the page moves to a screen with finer pixels
    observer.observe(canvas, { box: 'device-pixel-content-box' })
  } catch {
    observer.observe(canvas)
  }

  const toX = (e: MouseEvent) => (e.clientX / page.w) * screen.w
  const toY = (e: MouseEvent) => (1 - e.clientY / page.h) * screen.h
  canvas.addEventListener('pointerdown', e => {
    if (e.button !== 0) return
    canvas.setPointerCapture(e.pointerId)
    touch('start', e.pointerId, toX(e), toY(e))
  })
  canvas.addEventListener('pointermove', e => {
    if (e.buttons & 1) touch('move', e.pointerId, toX(e), toY(e))
  })
  // of a mouse only the last button tells, whichever it is: the first may have been let go before
  canvas.addEventListener('pointerup', e => {
    touch('end', e.pointerId, toX(e), toY(e))
    touched(toX(e), toY(e))
    touchEnded()
  })
  canvas.addEventListener('pointercancel', e => touch('cancel', e.pointerId, toX(e), toY(e)))
  canvas.addEventListener(
    'wheel',
    e => roll(toX(e), toY(e), ((e.deltaMode ? e.deltaY * LINE : e.deltaY) / page.h) * screen.h),
    { passive: true },
  )
  canvas.addEventListener('contextmenu', e => e.preventDefault())
  // it follows a finger's touch, and would take the focus from the field that the touch has opened
  canvas.addEventListener('mousedown', e => hit(toX(e), toY(e))?.get(EditBox) && e.preventDefault())

  document.addEventListener('visibilitychange', () => (document.hidden ? hidden() : shown()))
  addEventListener('error', e => failed(e.error ?? new Error(e.message)))
  addEventListener('unhandledrejection', e => failed(e.reason, true))
}

/** There is something to see: the page's own sign that it is loading goes. */
export function endWait(): void {
  for (const sign of document.querySelectorAll('.wait, .late')) sign.remove()
}

/** A sentence over the whole page, for when there is nothing to draw it with. A tap tries again. */
export function say(text: string): void {
  endWait()
  const note = document.createElement('button')
  note.textContent = text
  note.className = 'note'
  note.onclick = () => location.reload()
  document.body.append(note)
}
