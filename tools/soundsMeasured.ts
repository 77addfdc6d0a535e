// What can be known of a sound without hearing it.
import { drawUp } from '../src/render/synth/drawUp'
import { MOMENT } from '../src/render/synth/level'
import { loudness } from '../src/render/synth/loudness'
import { isTune } from '../src/render/synth/score'
import type { Sound, Tune } from '../src/sounds/sound'

export const RATE = 44100

export function measure(row: Sound | Tune) {
  const channels = drawUp(row, RATE)
  const seconds = isTune(row) ? undefined : MOMENT
  const [first] = channels as [Float32Array]
  const whole = loudness(channels, RATE, seconds)
  return {
    channels,
    seconds: first.length / RATE,
    loudness: whole,
    peak: Math.max(...channels.map(channel => channel.reduce((most, x) => Math.max(most, Math.abs(x)), 0))),
    /** How much of it is lost on the speaker of a phone, in decibels. */
    lost: whole - loudness(channels.map(thin), RATE, seconds),
    /** The greatest jump where it begins and ends, or where it goes round. */
    jump: isTune(row)
      ? Math.max(...channels.map(channel => Math.abs(channel[0]! - channel.at(-1)!)))
      : Math.max(Math.abs(first[0]!), Math.abs(first.at(-1)!)),
  }
}

/** Without what such a speaker can't move: below 350 hertz, 12 decibels an octave. */
function thin(channel: Float32Array): Float32Array {
  const share = 1 - Math.exp((-2 * Math.PI * 350) / RATE)
  let one = 0
  let two = 0
  return channel.map(x => {
    one += share * (x - one)
    two += share * (x - one - two)
    return x - one - two
  })
}
