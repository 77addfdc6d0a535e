import { onResize, outside, tellResize } from './host.ts'

/** What the player sees of the interface, in units: 750 × 1334 at the design shape. */
export const screen = {
  design: { w: 750, h: 1334 },
  fit: 'width' as 'width' | 'height' | 'all' | 'cover', // 'cover' may cut the design's edges
  w: 750,
  h: 1334,
  hostW: 750, // the same in the page's pixels
  hostH: 1334,
  safe: { left: 0, right: 0, top: 0, bottom: 0 },
  onResize,
}

/** The page has another size, or `design` or `fit` changed. */
export function resized(): void {
  const { w, h, safe } = outside.page
  const { design, fit } = screen
  const wide = w / design.w
  const high = h / design.h
  const pixels = { width: wide, height: high, all: Math.min(wide, high), cover: Math.max(wide, high) }[fit]
  screen.w = w / pixels
  screen.h = h / pixels
  screen.hostW = w
  screen.hostH = h
  for (const side of ['left', 'right', 'top', 'bottom'] as const) screen.safe[side] = safe[side] / pixels
  tellResize()
}
