import { onResize, outside, tellResize } from './host.ts'

export type Fit = 'width' | 'height' | 'all' | 'cover'

/** What the player sees of the interface, in units: 750 × 1334 at the design shape. */
class Screen {
  private _design = { w: 750, h: 1334 }
  private _fit: Fit = 'width'
  readonly w: number = 750
  readonly h: number = 1334
  readonly hostW: number = 750 // the same in the page's pixels
  readonly hostH: number = 1334
  readonly safe = { left: 0, right: 0, top: 0, bottom: 0 } // how far the edges are to be kept free
  readonly onResize = onResize

  get design(): { w: number; h: number } {
    return this._design
  }
  set design(size: { w: number; h: number }) {
    this._design = size
    resized()
  }
  /** Which side of the design fills the page; 'cover' may cut its edges. */
  get fit(): Fit {
    return this._fit
  }
  set fit(fit: Fit) {
    if (fit === this._fit) return
    this._fit = fit
    resized()
  }
}
export const screen = new Screen()

/** The page has another size, or the design is to fill it in another way. */
export function resized(): void {
  const { w, h, safe } = outside.page
  const wide = w / screen.design.w
  const high = h / screen.design.h
  const pixels = { width: wide, height: high, all: Math.min(wide, high), cover: Math.max(wide, high) }[screen.fit]
  Object.assign(screen, { w: w / pixels, h: h / pixels, hostW: w, hostH: h })
  for (const side of ['left', 'right', 'top', 'bottom'] as const) screen.safe[side] = safe[side] / pixels
  tellResize()
}
