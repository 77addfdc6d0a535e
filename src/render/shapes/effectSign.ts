import type { Clay } from '../clay/clay'
import { cream, ink } from '../clay/colours'
import { disc, plate } from '../clay/forms'
import type { Tones } from './effectStar'

const heart = [
  [0, -0.5],
  [-0.56, -0.04, -0.5, 0.24],
  [-0.38, 0.56, 0, 0.24],
  [0.38, 0.56, 0.5, 0.24],
  [0.56, -0.04, 0, -0.5],
]
const lid = [
  [-0.5, 0],
  [0, 0.46, 0.5, 0],
  [0, -0.46, -0.5, 0],
]
const moon = [
  [0.2, 0.46],
  [-0.56, 0.4, -0.5, -0.06],
  [-0.36, -0.62, 0.3, -0.4],
  [-0.22, -0.3, -0.16, 0],
  [-0.16, 0.3, 0.2, 0.46],
]
const skull = [
  [-0.2, -0.48],
  [-0.24, -0.2],
  [-0.5, -0.16, -0.48, 0.12],
  [-0.4, 0.5, 0, 0.5],
  [0.4, 0.5, 0.48, 0.12],
  [0.5, -0.16, 0.24, -0.2],
  [0.2, -0.48],
]
const outlines = { heart, eye: lid, moon, skull }

/** A flat sign, one metre wide, upright and facing +z. For 'flat'. */
export default function effectSign(
  clay: Clay,
  { kind, color, edge = ink, core = cream }: Tones & { kind: keyof typeof outlines },
): void {
  const flat = { foot: 0 }
  const whole = plate(outlines[kind], 0.01)
  clay.add('Root', whole, edge, { ...flat, size: 1.12 }).add('Root', whole, color, flat)
  const upright = { ...flat, turn: [90, 0, 0] as [number, number, number] }
  if (kind === 'skull') {
    for (const x of [-0.19, 0.19]) clay.add('Root', disc(0.13), core, { ...upright, at: [x, 0.04, 0] })
    for (const x of [-0.08, 0.08])
      clay.add('Root', disc(0.1), core, { ...upright, at: [x, -0.4, 0], size: [0.2, 1, 1] })
    return
  }
  if (kind !== 'eye') {
    clay.add('Root', whole, core, { ...flat, size: 0.3, at: [-0.2, 0.16, 0] })
    return
  }
  clay.add('Root', disc(0.19), edge, upright).add('Root', disc(0.15), core, upright)
  clay.add('Root', disc(0.14), edge, { ...upright, size: [0.35, 1, 1] })
}
