/**
 * As the ear hears it, after ITU-R BS.1770, in decibels below full scale: of the loudest stretch of `seconds`, or of all.
 * A single channel comes out of both speakers.
 */
export function loudness(channels: Float32Array[], rate: number, seconds?: number): number {
  const { length } = channels[0]!
  const block = Math.round(rate / 100)
  const power = new Float64Array(Math.ceil(length / block))
  for (const channel of channels) {
    const heard = ear(channel, rate)
    for (let i = 0; i < length; i++) power[Math.floor(i / block)]! += heard[i]! ** 2
  }
  const stretch = seconds ? Math.round(seconds * 100) : power.length
  let sum = 0
  let most = 0
  for (let i = 0; i < power.length; i++) {
    sum += power[i]! - (power[i - stretch] ?? 0)
    most = Math.max(most, sum)
  }
  const mean = (most * (3 - channels.length)) / (seconds ? seconds * rate : length)
  return 10 * Math.log10(mean + 1e-12) - 0.691
}

/** A head lifts high tones, and hardly hears the lowest. */
function ear(sound: Float32Array, rate: number): Float32Array {
  const lifted = filter(sound, 1681.974 / rate, 0.7071752, (t, tt) => [
    1.584865 + 1.258721 * t + tt,
    2 * (tt - 1.584865),
    1.584865 - 1.258721 * t + tt,
  ])
  return filter(lifted, 38.13547 / rate, 0.5003271, () => [1, -2, 1])
}

/** Two poles at `tone`, in swings a sample. */
function filter(
  sound: Float32Array,
  tone: number,
  q: number,
  shape: (t: number, tt: number) => [number, number, number],
): Float32Array {
  const tan = Math.tan(Math.PI * tone)
  const [t, tt] = [tan / q, tan * tan]
  const all = 1 + t + tt
  const [b0, b1, b2] = shape(t, tt).map(b => b / all) as [number, number, number]
  const a1 = (2 * (tt - 1)) / all
  const a2 = (1 - t + tt) / all
  const out = new Float32Array(sound.length)
  let s1 = 0
  let s2 = 0
  for (let i = 0; i < sound.length; i++) {
    const x = sound[i]!
    const y = b0 * x + s1
    s1 = b1 * x - a1 * y + s2
    s2 = b2 * x - a2 * y
    out[i] = y
  }
  return out
}
