import type { Clay } from '../clay/clay'
import { cream, steel, wood } from '../clay/colours'
import { ball, box, cone, rod } from '../clay/forms'
import { stone } from '../clay/stone'

type Build = (clay: Clay, color: string, top: string) => void
const along = { turn: [-90, 0, 0] as [number, number, number] } // points to −z

/** Things that are shot, thrown and dropped, about a metre long; they fly towards −z. */
const kinds = {
  arrow: (clay, color, top) => {
    clay.add('Root', rod(0.06, 0.06, 1.3, 6), wood, along)
    clay.add('Root', cone(0.2, 0.44, 6), steel, { ...along, at: [0, 0, -0.8] })
    for (const side of [-1, 1])
      clay.add('Root', ball(0.16, 0.03, 0.3), color, { at: [side * 0.13, 0, 0.5], turn: [0, side * 24, 0], top })
  },
  stone: (clay, color, top) => {
    clay.add('Root', stone(0.46), color, { top })
  },
  nut: (clay, color, top) => {
    clay.add('Root', ball(0.3, 0.3, 0.4), color, { at: [0, 0, -0.06] })
    clay.add('Root', ball(0.33, 0.33, 0.22), top, { at: [0, 0, 0.16] })
  },
  wings: (clay, color, top) => {
    for (const side of [-1, 1])
      clay.add('Root', ball(0.34, 0.03, 0.16), color, {
        at: [side * 0.42, 0, 0.1],
        turn: [0, side * 24, side * 14],
        top,
      })
  },
  skull: (clay, color) => {
    clay.add('Root', ball(0.42, 0.4, 0.42), color)
    clay.add('Root', box(0.4, 0.2, 0.3), color, { at: [0, -0.34, -0.08] })
    for (const side of [-1, 1])
      clay.add('Root', ball(0.12, 0.14, 0.08), '#FF8C33', { at: [side * 0.17, 0.06, -0.36], glow: 1, line: 0 })
  },
  bone: (clay, color) => {
    clay.add('Root', rod(0.1, 0.1, 0.6, 8), color, { turn: [0, 0, 90] })
    for (const x of [-0.34, 0.34]) for (const z of [-0.1, 0.1]) clay.add('Root', ball(0.15), color, { at: [x, 0, z] })
  },
  shard: (clay, color, top) => {
    clay.add('Root', cone(0.24, 0.8, 5), color, { ...along, at: [0, 0, -0.3], top })
    clay.add('Root', cone(0.24, 0.3, 5), color, { turn: [90, 0, 0], at: [0, 0, 0.25] })
  },
  // these two stand upright and face +z
  coin: (clay, color, top) => {
    const face = { turn: [90, 0, 0] as [number, number, number], foot: 0 }
    clay.add('Root', rod(0.5, 0.5, 0.16, 16), color, face)
    for (const side of [-1, 1]) {
      clay.add('Root', rod(0.38, 0.38, 0.02, 16), top, { ...face, at: [0, 0, side * 0.08], line: 0 })
      clay.add('Root', box(0.24, 0.24, 0.02), '#A8601A', { at: [0, 0, side * 0.1], foot: 0, line: 0 })
    }
  },
  card: (clay, color, top) => {
    clay.add('Root', box(0.7, 0.94, 0.1), color, { foot: 0 })
    for (const side of [-1, 1])
      clay.add('Root', box(0.5, 0.74, 0.02), top, { at: [0, 0, side * 0.05], foot: 0, line: 0 })
  },
} satisfies Record<string, Build>

export default function effectThing(
  clay: Clay,
  { kind, color, top = cream }: { kind: keyof typeof kinds; color: string; top?: string },
): void {
  kinds[kind](clay, color, top)
}
