import type { Clip } from '#engine'

/** What differs from standing still: degrees, metres, factors. Parts and joints are those of a figure. */
export type Pose = Record<`${string}.${string}`, number>

/** How a move runs: soft at both ends, or quick at first as a blow. */
type Run = 'soft' | 'quick' | 'even'
const SHARES: Record<Run, [number, number][]> = {
  soft: [
    [0.25, 0.146],
    [0.5, 0.5],
    [0.75, 0.854],
  ],
  quick: [
    [0.25, 0.44],
    [0.5, 0.75],
    [0.75, 0.94],
  ],
  even: [],
}

const rest = (property: string) => (property.includes('.scale') ? 1 : 0)

/** A clip from poses and the seconds at which they are reached. A null pose is standing still. */
export function moves(steps: [seconds: number, pose: Pose | null, run?: Run][]): Clip {
  const length = steps[steps.length - 1]![0]
  const tracks: Record<string, number[][]> = {}
  for (const property of new Set(steps.flatMap(([, pose]) => Object.keys(pose ?? {})))) {
    const points: number[][] = []
    let before: number[] | null = null
    for (const [seconds, pose, run = 'soft'] of steps) {
      const value = pose?.[property as keyof Pose] ?? rest(property)
      if (before && value !== before[1])
        for (const [time, share] of SHARES[run])
          points.push([before[0]! + (seconds - before[0]!) * time, before[1]! + (value - before[1]!) * share])
      points.push((before = [seconds, value]))
    }
    tracks[property] = points
  }
  return { length, loop: false, tracks }
}

/** A clip that swings for ever: `pose` is asked at moments of one turn, from 0 to 1. */
export function swings(length: number, pose: (turn: number) => Pose, steps = 16): Clip {
  const tracks: Record<string, number[][]> = {}
  for (let i = 0; i <= steps; i++)
    for (const [property, value] of Object.entries(pose(i / steps)))
      (tracks[property] ??= []).push([(length * i) / steps, value])
  return { length, loop: true, tracks }
}
