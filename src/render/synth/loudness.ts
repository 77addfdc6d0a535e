/**
 * As the ear hears it, after ITU-R BS.1770, in decibels below full scale: of the loudest stretch of `seconds`, or of all.
 * A single channel comes out of both speakers.
 */
export function loudness(channels: Float32Array[], rate: number, seconds = Number.POSITIVE_INFINITY): number {
  const { length } = channels[0]!
  const block = Math.round(rate / 100)
  const power = new Float64Array(Math.ceil(length / block))
  for (const channel of channels) {
    const heard = ear(rate)
    for (let i = 0; i < length; i++) power[Math.floor(i / block)]! += heard(channel[i]!) ** 2
  }
  const stretch = Math.min(Math.round(seconds * 100), power.length)
  let sum = 0
  let most = 0
  for (let i = 0; i < power.length; i++) {
    sum += power[i]! - (power[i - stretch] ?? 0)
    most = Math.max(most, sum)
  }
  const mean = (most * (3 - channels.length)) / (Number.isFinite(seconds) ? seconds * rate : length)
  return 10 * Math.log10(mean + 1e-12) - 0.691
}

/** A head lifts high tones, and hardly hears the lowest. */
function ear(rate: number): (x: number) => number {
  const shelf = { tan: Math.tan((Math.PI * 1681.974) / rate), q: 0.7071752, high: 10 ** (3.99984 / 20) }
  const middle = shelf.high ** 0.4996668
  const { tan, q, high } = shelf
  const lift = filter(tan, q, [
    high + (middle * tan) / q + tan * tan,
    2 * (tan * tan - high),
    high - (middle * tan) / q + tan * tan,
  ])
  const cut = Math.tan((Math.PI * 38.13547) / rate)
  const rumble = filter(cut, 0.5003271, [1, -2, 1], 1)
  return x => rumble(lift(x))
}

/** Two poles; `over` what its numbers are divided by. */
function filter(tan: number, q: number, [b0, b1, b2]: [number, number, number], over = 1 + tan / q + tan * tan) {
  const all = 1 + tan / q + tan * tan
  const a1 = (2 * (tan * tan - 1)) / all
  const a2 = (1 - tan / q + tan * tan) / all
  let s1 = 0
  let s2 = 0
  return (x: number): number => {
    const y = (b0 / over) * x + s1
    s1 = (b1 / over) * x - a1 * y + s2
    s2 = (b2 / over) * x - a2 * y
    return y
  }
}
