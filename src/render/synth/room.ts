const delays = [0.0297, 0.0353, 0.0411, 0.0471, 0.0533, 0.0593, 0.0671, 0.0733] // seconds, none a multiple of another

/** Adds the echo of a hall: eight walls that throw the sound to each other. One that goes round has its echo from before. */
export function addRoom(channels: Float32Array[], share: number, seconds: number, rate: number, round: boolean): void {
  const walls = delays.map(delay => new Float32Array(Math.round(delay * rate)))
  const keep = delays.map(delay => 10 ** ((-3 * delay) / seconds))
  const at = new Uint16Array(walls.length)
  const dull = new Float32Array(walls.length)
  const back = new Float32Array(walls.length)
  const { length } = channels[0]!
  const gain = share / Math.sqrt(walls.length)
  const begin = round ? -Math.min(length, Math.ceil(seconds * rate)) : 0
  for (let i = begin; i < length; i++) {
    const now = i < 0 ? i + length : i
    let heard = 0
    for (const channel of channels) heard += channel[now]!
    heard /= channels.length
    let sum = 0
    for (let k = 0; k < walls.length; k++) {
      dull[k]! += (walls[k]![at[k]!]! - dull[k]!) * 0.6
      back[k] = dull[k]! * keep[k]!
      sum += back[k]!
    }
    sum /= walls.length / 2
    for (let k = 0; k < walls.length; k++) {
      walls[k]![at[k]!] = heard + back[k]! - sum
      if (++at[k]! === walls[k]!.length) at[k] = 0
    }
    if (i >= 0) {
      for (let c = 0; c < channels.length; c++) {
        let echo = 0
        for (let k = c; k < walls.length; k += channels.length) echo += k & 2 ? -back[k]! : back[k]!
        channels[c]![i]! += gain * echo
      }
    }
  }
}
