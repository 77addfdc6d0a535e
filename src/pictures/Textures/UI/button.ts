import { buttons, ink, type Solid } from '../../draw/colours'
import { box } from '../../draw/svg'
import type { Drawn } from '../../picture'

// Three heights for each meaning, all stretched sideways: small up to 66 high, middle to 92, big above.
const heights = { small: 56, middle: 76, big: 112 }

function draw(h: number, { face, lip }: Solid, pressed: boolean): Drawn {
  const w = h + 8
  const depth = Math.round(h * 0.1)
  const round = Math.min(24, h * 0.3)
  const top = pressed ? depth - 1 : 2
  const drop = pressed ? 4 : depth
  const shine = (h - depth) * 0.3
  return {
    w,
    h,
    svg:
      box(2, top, w - 4, h - 2 - top, round, lip, { line: ink }) +
      box(4, top + 2, w - 8, h - 6 - top - drop + 2, round - 2, pressed ? face[1] : face) +
      (pressed ? '' : box(10, 8, w - 20, shine, Math.min(round - 7, shine / 2), '#fff', { opacity: 0.34 })),
  }
}

const all: Record<string, Drawn> = {}
for (const [meaning, look] of Object.entries(buttons))
  for (const [size, h] of Object.entries(heights)) {
    all[`${meaning}_${size}`] = draw(h, look, false)
    all[`${meaning}_${size}_down`] = draw(h, look, true)
  }
export default all
