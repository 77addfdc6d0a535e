// Where a clip puts the parts of a figure. Metres, feet at 0; the face looks to +z, so its left hand is at +x.
import { type Clip, valueAt } from './animation.ts'
import { turnAxes } from './matrix.ts'

/** Each part with the one that carries it and the joint that it turns about. */
const joints = {
  Root: ['', 0, 0, 0],
  Body: ['Root', 0, 0.12, 0],
  Head: ['Body', 0, 0.7, 0],
  ArmL: ['Body', 0.25, 0.64, 0],
  ArmR: ['Body', -0.25, 0.64, 0],
  LegL: ['Root', 0.15, 0.2, 0],
  LegR: ['Root', -0.15, 0.2, 0],
  Back: ['Body', 0, 0.62, -0.18],
  Tail: ['Body', 0, 0.3, -0.3],
  WingL: ['Body', 0.25, 0.7, -0.1],
  WingR: ['Body', -0.25, 0.7, -0.1],
  HandR: ['ArmR', -0.4, 0.4, 0.12],
  HandL: ['ArmL', 0.4, 0.4, 0.12],
  Jaw: ['Head', 0, 0.94, 0.1],
} satisfies Record<string, [string, number, number, number]>

export type Part = keyof typeof joints
export const parts = Object.keys(joints) as Part[]
const carriers = parts.map(p => parts.indexOf(joints[p][0] as Part))

/** How much larger a part is than drawn, with all that it carries. */
export type Sizes = Partial<Record<Part, number>>

/** How many numbers the pose of one figure takes: three rows of four for each part. */
export const POSE = parts.length * 12

/** The turned axes as rows; degrees. */
export function turned(pitch: number, yaw: number, roll: number): number[] {
  const m = turnAxes(axes, pitch, yaw, roll)
  return [m[0], m[4], m[8], m[1], m[5], m[9], m[2], m[6], m[10]]
}
const axes = new Float64Array(12)

const properties = ['x', 'y', 'z', 'rotX', 'rotY', 'rotZ', 'scaleX', 'scaleY', 'scaleZ']
const values = new Float64Array(parts.length * 9)

/** Writes the matrices that move each part from its place at rest to that at `time`; rows of four numbers. */
export function pose(clip: Clip | null, time: number, sizes: Sizes, out: Float32Array, from = 0): void {
  for (let i = 0; i < parts.length; i++) {
    values.fill(0, i * 9, i * 9 + 6)
    values.fill(sizes[parts[i]] ?? 1, i * 9 + 6, i * 9 + 9)
  }
  for (const name in clip?.tracks) {
    const dot = name.indexOf('.')
    const part = parts.indexOf(name.slice(0, dot) as Part)
    const property = properties.indexOf(name.slice(dot + 1))
    if (part < 0 || property < 0) continue
    const value = valueAt(clip!.tracks[name]!, time)
    if (property < 6) values[part * 9 + property] = value
    else values[part * 9 + property] *= value
  }
  for (let i = 0; i < parts.length; i++) place(i, out, from)
}

function place(part: number, out: Float32Array, from: number): void {
  const v = part * 9
  const [, jx, jy, jz] = joints[parts[part]]
  const m = turned(values[v + 3], values[v + 4], values[v + 5])
  const carrier = carriers[part]
  const o = from + part * 12
  const c = from + carrier * 12
  for (let row = 0; row < 3; row++) {
    // about the joint: there, turn, back
    const a = m[row * 3] * values[v + 6]
    const b = m[row * 3 + 1] * values[v + 7]
    const d = m[row * 3 + 2] * values[v + 8]
    const joint = [jx, jy, jz][row] + values[v + row]
    local[row * 4] = a
    local[row * 4 + 1] = b
    local[row * 4 + 2] = d
    local[row * 4 + 3] = joint - a * jx - b * jy - d * jz
  }
  if (carrier < 0) {
    out.set(local, o)
    return
  }
  for (let row = 0; row < 12; row += 4)
    for (let k = 0; k < 4; k++)
      out[o + row + k] =
        out[c + row] * local[k] +
        out[c + row + 1] * local[4 + k] +
        out[c + row + 2] * local[8 + k] +
        (k === 3 ? out[c + row + 3] : 0)
}
const local = new Float32Array(12)
