/** Places in space as three rows of four numbers: turned and scaled axes, and where they begin. */
export type Affine = Float64Array | Float32Array

export const affine = (): Float64Array => new Float64Array([1, 0, 0, 0, 0, 1, 0, 0, 0, 0, 1, 0])

/** From the 4 × 4 numbers, column by column, that the scene keeps. */
export function fromWorld(m: Float64Array, out: Affine, at = 0): void {
  for (let row = 0; row < 3; row++) {
    out[at + row * 4] = m[row]
    out[at + row * 4 + 1] = m[4 + row]
    out[at + row * 4 + 2] = m[8 + row]
    out[at + row * 4 + 3] = m[12 + row]
  }
}

/** First b, then a. */
export function multiply(a: Affine, b: Affine, out: Affine, at = 0): void {
  // read first: `out` may be b
  const b0 = b[0]
  const b1 = b[1]
  const b2 = b[2]
  const b3 = b[3]
  const b4 = b[4]
  const b5 = b[5]
  const b6 = b[6]
  const b7 = b[7]
  const b8 = b[8]
  const b9 = b[9]
  const b10 = b[10]
  const b11 = b[11]
  for (let row = 0; row < 12; row += 4) {
    const x = a[row]
    const y = a[row + 1]
    const z = a[row + 2]
    const w = a[row + 3]
    out[at + row] = x * b0 + y * b4 + z * b8
    out[at + row + 1] = x * b1 + y * b5 + z * b9
    out[at + row + 2] = x * b2 + y * b6 + z * b10
    out[at + row + 3] = x * b3 + y * b7 + z * b11 + w
  }
}

/** False where there is none: something has no size. */
export function invert(m: Affine, out: Affine): boolean {
  const a = m[0]
  const b = m[1]
  const c = m[2]
  const x = m[3]
  const d = m[4]
  const e = m[5]
  const f = m[6]
  const y = m[7]
  const g = m[8]
  const h = m[9]
  const i = m[10]
  const z = m[11]
  const A = e * i - f * h
  const B = f * g - d * i
  const C = d * h - e * g
  const size = a * A + b * B + c * C
  if (Math.abs(size) < 1e-12) return false
  const k = 1 / size
  out[0] = A * k
  out[1] = (c * h - b * i) * k
  out[2] = (b * f - c * e) * k
  out[4] = B * k
  out[5] = (a * i - c * g) * k
  out[6] = (c * d - a * f) * k
  out[8] = C * k
  out[9] = (b * g - a * h) * k
  out[10] = (a * e - b * d) * k
  for (let row = 0; row < 12; row += 4) out[row + 3] = -(out[row] * x + out[row + 1] * y + out[row + 2] * z)
  return true
}
