import type { Clay } from '../clay/clay'
import { gold, ink } from '../clay/colours'
import { ball, box, type Point, plate, rod } from '../clay/forms'
import { stone } from '../clay/stone'

interface Look {
  piece: 'case' | 'lid' | 'treasure'
  color?: string
  top?: string
}

const WIDE = 2 // metres
const DEEP = 1.24
const BANDS = [-0.72, 0.72]
const shine = '#FFD968'

/**
 * A treasure chest. The lid hangs on its hinge, at the back of the case and 0.92 above the ground. The treasure swells
 * out of the case and needs it to be open.
 */
export default function chest(clay: Clay, { piece, color = '#C4672F', top = '#E98F4A' }: Look): void {
  if (piece === 'case') {
    clay.add('Root', box(WIDE, 0.86, DEEP), color, { at: [0, 0.43, 0], top, foot: 0.2 })
    for (const x of BANDS) clay.add('Root', box(0.24, 0.9, DEEP + 0.08), gold, { at: [x, 0.44, 0], top: shine })
    clay
      .add('Root', box(WIDE + 0.08, 0.12, DEEP + 0.08), gold, { at: [0, 0.86, 0], top: shine })
      .add('Root', box(0.42, 0.42, 0.1), gold, { at: [0, 0.74, 0.68], top: '#FFE48A' })
      .add('Root', ball(0.07, 0.07, 0.05), ink, { at: [0, 0.76, 0.73], line: 0 })
      .add('Root', box(1.8, 0.06, 1.06), '#5A2A22', { at: [0, 0.9, 0], line: 0 })
    return
  }
  if (piece === 'treasure') {
    treasure(clay)
    return
  }
  const middle: Point = [0, 0, DEEP / 2]
  clay.add('Root', vault(WIDE, 0.62), color, { at: middle, turn: [0, 90, 0], top, foot: 0.15 })
  for (const x of BANDS)
    clay.add('Root', vault(0.24, 0.66), gold, { at: [x, 0, DEEP / 2], turn: [0, 90, 0], top: shine })
  clay
    .add('Root', box(WIDE + 0.06, 0.07, DEEP + 0.06), gold, { at: middle, top: shine })
    .add('Root', box(1.76, 0.05, 1), '#7A3426', { at: [0, -0.03, DEEP / 2], line: 0.5, foot: 0, top: '#9A4A30' })
}

/** Half a barrel. */
const vault = (wide: number, radius: number) =>
  plate(
    Array.from({ length: 15 }, (_, i) => {
      const turn = (i * Math.PI) / 14
      return [Math.cos(turn) * radius, Math.sin(turn) * radius * 0.82]
    }),
    wide,
  )

function treasure(clay: Clay): void {
  clay.add('Root', ball(0.86, 0.34, 0.5), '#F0A020', { at: [0, 0.92, 0.02], top: '#FFD65A', line: 0.7 })
  const coins = 26
  for (let i = 0; i < coins; i++) {
    const turn = i * 2.4 // as the seeds of a sunflower lie
    const out = Math.sqrt((i + 0.5) / coins) * 0.92
    const at: Point = [
      Math.cos(turn) * 0.8 * out,
      0.94 + 0.33 * Math.sqrt(1 - out * out),
      Math.sin(turn) * 0.44 * out + 0.02,
    ]
    const leans: Point = [((i * 37) % 60) - 10, (i * 53) % 90, ((i * 71) % 60) - 30]
    clay.add('Root', rod(0.15, 0.15, 0.055, 14), '#F7AE2A', { at, turn: leans, top: '#FFDF6A', line: 0.8, foot: 0.2 })
  }
  clay
    .add('Root', stone(0.2), '#F7699B', { at: [0.4, 1.26, 0.3], turn: [10, 20, 0], top: '#FFB6D2' })
    .add('Root', stone(0.17), '#37B6E6', { at: [-0.42, 1.22, 0.34], turn: [20, 10, 0], top: '#B8F4FF' })
}
