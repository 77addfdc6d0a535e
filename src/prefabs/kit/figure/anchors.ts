import { type Clip, POSE, parts, pose, type Sizes } from '#engine'

const A_SECOND = 20

/**
 * Lets nodes go with what the right hand holds: effects follow them, and rules and tests find them at the same places.
 * `heights`: how far above the hand each one sits. Gives the clips with tracks for these nodes.
 */
export function carried(
  clips: Record<string, Clip>,
  heights: Record<string, number>,
  sizes: Sizes,
): Record<string, Clip> {
  const names = Object.keys(heights)
  if (!names.length) return clips
  return Object.fromEntries(
    Object.entries(clips).map(([name, clip]) => [
      name,
      { ...clip, tracks: { ...clip.tracks, ...tracks(clip, heights, sizes) } },
    ]),
  )
}

function tracks(clip: Clip, heights: Record<string, number>, sizes: Sizes): Record<string, number[][]> {
  const found: Record<string, number[][]> = {}
  const steps = Math.max(1, Math.ceil(clip.length * A_SECOND))
  const all = new Float32Array(POSE)
  for (let i = 0; i <= steps; i++) {
    const time = (clip.length * i) / steps
    pose(clip, time, sizes, all)
    const m = all.subarray(parts.indexOf('HandR') * 12)
    const at = (row: number, y: number) => m[row]! * -0.4 + m[row + 1]! * (0.4 + y) + m[row + 2]! * 0.12 + m[row + 3]!
    const size = Math.hypot(m[2]!, m[6]!, m[10]!)
    const turn = {
      rotX: Math.asin(Math.max(-1, Math.min(1, -m[6]! / size))),
      rotY: Math.atan2(m[2]!, m[10]!),
      rotZ: Math.atan2(m[4]!, m[5]!),
    }
    for (const [name, y] of Object.entries(heights)) {
      const set = (property: string, value: number) => (found[`${name}.${property}`] ??= []).push([time, value])
      set('x', at(0, y))
      set('y', at(4, y))
      set('z', at(8, y))
      for (const [property, radians] of Object.entries(turn)) {
        const before = found[`${name}.${property}`]?.at(-1)?.[1] ?? 0
        const degrees = (radians * 180) / Math.PI
        set(property, degrees + 360 * Math.round((before - degrees) / 360)) // the short way round
      }
    }
  }
  return found
}
