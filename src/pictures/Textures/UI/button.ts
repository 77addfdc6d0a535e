import { buttons, ink, type Solid } from '../../draw/colours'
import { solid } from '../../draw/solid'
import { box } from '../../draw/svg'
import type { Drawn } from '../../picture'

// Three heights for each meaning, to be stretched sideways: small up to 66 high, middle up to 92, big above.
const heights = { small: 56, middle: 76, big: 112 }

function draw(h: number, look: Solid): Drawn {
  const lip = Math.round(h * 0.1)
  return { w: h, h, svg: solid(h, h, look, { round: Math.min(24, h * 0.3), lip, shine: (h - lip) * 0.3 }) }
}

/** Flat, and lower by the lip. */
function pressed(h: number, { face, lip }: Solid): Drawn {
  const top = Math.round(h * 0.1)
  const round = Math.min(24, h * 0.3)
  const edge = box(2, top, h - 4, h - 2 - top, round, lip, { line: ink })
  return { w: h, h, svg: edge + box(4, top + 2, h - 8, h - 8 - top, round - 2, face[1]) }
}

const all: Record<string, Drawn> = {}
for (const [meaning, look] of Object.entries(buttons))
  for (const [size, h] of Object.entries(heights)) {
    all[`${meaning}_${size}`] = draw(h, look)
    all[`${meaning}_${size}_down`] = pressed(h, look)
  }
export default all
