import type { Clay } from './clay'
import { cloth } from './cloth'
import { clothes } from './clothes'
import * as paint from './colours'
import { addFace, head, on } from './face'
import { finery } from './finery'
import { ball, cone, type Point, rod } from './forms'
import { giants } from './giants'
import { hats } from './hats'
import { heads } from './heads'
import { ring, tube } from './lines'
import { loads } from './loads'
import { masked } from './maws'
import { muzzles } from './muzzles'
import { put } from './pieces'
import type { Person, Tail } from './row'
import { spirits } from './spirits'
import { stands } from './stands'
import { weapons } from './weapons'
import { wonders } from './wonders'

export const headgear = { ...hats, ...heads, ...wonders, ...finery }
export const backs = { ...cloth, ...loads, ...giants, ...spirits }

/** A clay doll in clothes: no neck, fingers or knees. */
export function person(clay: Clay, row: Person): void {
  const { skin = paint.skin, clothes: worn, wide = 1 } = row
  const main = worn.color
  const trim = 'trim' in worn ? worn.trim : 'skirt' in worn ? worn.skirt : 'belly' in worn ? worn.belly : worn.cloth
  put(clothes, clay, worn)
  if (row.stand) put(stands, clay, row.stand)
  if (!row.stand || row.stand.kind === 'cloud')
    clay
      .pair('Leg', ball(0.115, 0.085, 0.155), row.shoes ?? paint.night, { at: [0.155, 0.075, 0.05], foot: 0 })
      .pair('Leg', rod(0.08, 0.08, 0.14, 8), paint.cream, { at: [0.15, 0.17, 0] })
  if (row.arms !== false)
    clay
      .pair(
        'Arm',
        tube(
          [
            [0.22, 0.64, 0],
            [0.34, 0.54, 0.02],
            [0.395, 0.42, 0.09],
          ],
          k => 0.075 + 0.065 * k * wide,
          6,
          10,
        ),
        row.sleeves ?? main,
        { foot: 0.1 },
      )
      .pair('Arm', ring(0.125 * (0.55 + 0.45 * wide), 0.026), row.cuffs ?? trim, {
        at: [0.395, 0.42, 0.095],
        turn: [52, 20, 0],
        line: 0.5,
      })
      .pair('Arm', ball(0.088), row.hands ?? skin, { at: [0.4, 0.385, 0.125], foot: 0 })
  clay.add('Head', ball(head.rx, head.ry, head.rz), skin, { at: [0, head.y, 0], foot: 0.06 })
  if (row.muzzle) muzzles[row.muzzle](clay, skin, row.mask, row.throat)
  const face = row.muzzle === 'mask' ? masked : row.muzzle === 'monkey' ? { ...head, rz: 0.465 } : head
  addFace(clay, 'Head', face, row.face ?? {})
  if (row.beard) beards[row.beard.kind](clay, row.beard.color ?? paint.night)
  if (row.cracks) glowingCracks(clay, row.cracks)
  for (const piece of row.headgear ?? []) put(headgear, clay, piece, head)
  for (const piece of row.back ?? []) put(backs, clay, piece)
  if (row.tail)
    addTail(
      clay,
      row.tail,
      [
        [0, 0.28, -0.28],
        [0, 0.24, -0.6],
        [0.1, 0.5, -0.78],
        [0, 0.78, -0.7],
      ],
      0.05,
      0.2,
    )
  if (row.weapon) put(weapons, clay, row.weapon)
}

export function addTail(clay: Clay, tail: Tail, path: Point[], radius: number, taper: number): void {
  const { color, tip, bushy } = tail
  const line = tail.path ?? path
  const thick = tail.radius ?? radius
  const brush = (k: number) => thick * (0.25 + 0.75 * Math.sin(Math.min(1, k * 1.25) * Math.PI * 0.5)) * (1 - k ** 5)
  clay.add(
    'Tail',
    bushy ? tube(line, brush, 18, 12) : tube(line, k => thick * (1 - k * (tail.taper ?? taper)), 12, 8),
    color,
    { top: tail.end ?? tip?.top ?? tip?.color ?? color },
  )
  if (!tip) return
  const [x, y, z] = line[line.length - 1]
  clay.add('Tail', ball(0.12, 0.14, 0.12), tip.color, {
    at: [x, y + 0.06, z],
    glow: tip.glow ?? 0,
    top: tip.top ?? tip.color,
  })
}

const beards: Record<NonNullable<Person['beard']>['kind'], (clay: Clay, color: string) => void> = {
  long(clay, color) {
    clay
      .add(
        'Head',
        tube(
          [
            [0, 0.86, 0.34],
            [0, 0.62, 0.46],
            [0, 0.36, 0.42],
            [0, 0.2, 0.4],
          ],
          k => 0.15 * (1 - k) + 0.02,
          10,
          9,
        ),
        color,
        { size: [1, 1, 0.7] },
      )
      .twice(
        'Head',
        tube(
          [
            [0.06, 0.93, 0.42],
            [0.2, 0.88, 0.4],
            [0.25, 0.62, 0.38],
          ],
          k => 0.045 * (1 - k) + 0.012,
          7,
          6,
        ),
        color,
      )
  },
  bristle(clay, color) {
    for (let i = -4; i <= 4; i++) {
      const a = (i * 21 * Math.PI) / 180
      clay.add('Head', cone(0.075, 0.22, 6), color, {
        at: [Math.sin(a) * 0.37, head.y - 0.28 + Math.abs(i) * 0.048, Math.cos(a) * 0.32 + 0.04],
        turn: [150, i * 21, 0],
        line: 0.7,
      })
    }
    clay.add('Head', ball(0.15, 0.035, 0.05), color, { at: [0, head.y - 0.13, 0.42], line: 0 })
  },
  tip(clay, color) {
    const y = head.y
    clay.add('Head', cone(0.06, 0.22, 8), color, { at: [0, y - 0.42, 0.36], turn: [190, 0, 0] }).twice(
      'Head',
      tube(
        [
          [0.03, y - 0.15, 0.42],
          [0.13, y - 0.16, 0.42],
          [0.2, y - 0.24, 0.38],
        ],
        k => 0.022 * (1 - k) + 0.008,
        6,
        5,
      ),
      color,
      { line: 0.5 },
    )
  },
  curled(clay, color) {
    const { y } = head
    const half: Point[] = [
      [0, y - 0.17, 0.45],
      [0.22, y - 0.22, 0.46],
      [0.5, y - 0.2, 0.38],
      [0.62, y, 0.32],
      [0.5, y + 0.06, 0.34],
    ]
    clay
      .twice(
        'Head',
        tube(half, k => 0.05 * (1 - k) + 0.018, 9, 5),
        color,
      )
      .add('Head', cone(0.1, 0.24, 7), color, { at: [0, y - 0.4, 0.34], turn: [196, 0, 0] })
  },
  full(clay, color) {
    clay
      .add('Head', ball(0.2, 0.24, 0.1), color, { at: [0, head.y - 0.36, 0.32], turn: [14, 0, 0] })
      .twice('Head', ball(0.11, 0.045, 0.05), color, { at: [0.085, head.y - 0.16, 0.42], turn: [0, 0, -14], line: 0.6 })
  },
}

function glowingCracks(clay: Clay, color: string) {
  const crack = (part: Parameters<Clay['add']>[0], path: Point[], radius: number) =>
    clay.add(
      part,
      tube(path, k => radius * (1 - k * 0.75), 6, 5),
      color,
      { glow: 1, foot: 0, line: 0 },
    )
  for (const [a, e] of [
    [46, 30],
    [-50, 22],
    [12, 46],
    [-14, -38],
    [60, -20],
  ]) {
    const s = a > 0 ? 1 : -1
    crack(
      'Head',
      [
        on(head, a, e),
        on(head, a + 9 * s, e - 10, 1.01),
        on(head, a + 2 * s, e - 18, 1.01),
        on(head, a + 12 * s, e - 30),
      ],
      0.026,
    )
  }
  for (const [a, y] of [
    [34, 0.62],
    [-38, 0.58],
    [0, 0.5],
  ]) {
    const at = (turn: number, k: number): Point => {
      const r = (0.235 + 0.1 * k) * 1.02
      return [Math.sin((turn * Math.PI) / 180) * r, y - k * 0.22, Math.cos((turn * Math.PI) / 180) * r]
    }
    crack('Body', [at(a, 0), at(a + 12, 0.35), at(a - 4, 0.6), at(a + 8, 1)], 0.024)
  }
  for (const [part, s] of [
    ['ArmL', 1],
    ['ArmR', -1],
  ] as const)
    crack(
      part,
      [
        [s * 0.3, 0.77, 0.06],
        [s * 0.36, 0.72, 0.12],
        [s * 0.33, 0.66, 0.15],
        [s * 0.4, 0.6, 0.14],
      ],
      0.022,
    )
}
