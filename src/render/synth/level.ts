import { loudness } from './loudness'

export const LOUD = -16 // of every sound
export const MUSIC = -26
export const TOP = 0.89 // −1 dB: what lies between two samples may be higher than both
/** So long a time the ear takes to judge how loud a short sound is. */
export const MOMENT = 0.2

/** Brings a sound to its loudness. Peaks that would stick out are ducked, which takes a little of it away again. */
export function level(
  channels: Float32Array[],
  rate: number,
  loud: number,
  seconds: number | undefined,
  round: boolean,
): void {
  for (let turn = 0; turn < 4; turn++) {
    const missing = loud - loudness(channels, rate, seconds)
    if (turn && missing < 0.1) break
    const gain = 10 ** (missing / 20)
    for (const channel of channels) for (let i = 0; i < channel.length; i++) channel[i]! *= gain
    duck(channels, rate, round)
  }
}

/** Turns the sound down around each peak, so gently that nobody hears it. */
function duck(channels: Float32Array[], rate: number, round: boolean): void {
  const { length } = channels[0]!
  const block = Math.round(rate / 500)
  const blocks = Math.ceil(length / block)
  const wanted = new Float32Array(blocks).fill(1)
  let loudest = 0
  for (const channel of channels) {
    for (let i = 0; i < length; i++) {
      const peak = Math.abs(channel[i]!)
      const at = Math.floor(i / block)
      if (peak > loudest) loudest = peak
      if (peak * wanted[at]! > TOP) wanted[at] = TOP / peak
    }
  }
  if (loudest <= TOP) return
  const around = (list: Float32Array, i: number) =>
    list[round ? (i + blocks) % blocks : Math.min(blocks - 1, Math.max(0, i))]!
  const reach = 4
  const lowest = wanted.map((_, i) => {
    let least = 1
    for (let k = -reach; k <= reach; k++) least = Math.min(least, around(wanted, i + k))
    return least
  })
  const gains = lowest.map((_, i) => {
    let sum = 0
    for (let k = 1 - reach; k < reach; k++) sum += around(lowest, i + k)
    return sum / (2 * reach - 1)
  })
  for (const channel of channels) {
    for (let i = 0; i < length; i++) {
      const at = i / block - 0.5
      const before = Math.floor(at)
      const gain = around(gains, before)
      channel[i]! *= gain + (around(gains, before + 1) - gain) * (at - before)
    }
  }
}
