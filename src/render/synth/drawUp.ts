import type { Sound, Tune } from '../../sounds/sound'
import { instruments } from './instruments'
import { LOUD, level, MOMENT, MUSIC } from './level'
import { addRoom } from './room'
import { isTune, lengthOf, notesOf, type Placed } from './score'

const HALL = 2.2 // seconds that an echo lasts, for tunes
const CHAMBER = 0.7
const FADE = 0.15 // share of a sound in which the room's echo dies away
const SEAM = 0.04 // seconds in which the end of a held stretch turns into what came before it

/** A sound's samples: one channel, or two for a tune. */
export function drawUp(row: Sound | Tune, rate: number): Float32Array[] {
  const length = Math.round(lengthOf(row) * rate)
  const tune = isTune(row)
  const channels = Array.from({ length: tune ? 2 : 1 }, () => new Float32Array(length))
  const drawn = new Map<string, Float32Array>()
  for (const note of notesOf(row)) {
    const { at, loud, pan, ...rest } = note
    const key = JSON.stringify(rest)
    const sound = drawn.get(key) ?? instruments[note.by](note, rate)
    drawn.set(key, sound)
    add(sound, channels, note, Math.round(at * rate))
  }
  if (row.room) addRoom(channels, row.room, tune ? HALL : CHAMBER, rate, tune)
  if (tune) {
    level(channels, rate, MUSIC - 20 * Math.log10(row.volume ?? 1), undefined, true)
    return channels
  }
  fade(channels[0]!, rate, row.room ? FADE * length : 0)
  if (row.holds) hold(channels[0]!, row.holds, rate)
  level(channels, rate, LOUD, MOMENT, false)
  return channels
}

/** What reaches over a tune's end sounds on at its beginning. */
function add(sound: Float32Array, channels: Float32Array[], { loud, pan }: Placed, begin: number): void {
  const angle = ((pan + 1) * Math.PI) / 4
  const shares = channels.length === 1 ? [1] : [Math.cos(angle), Math.sin(angle)]
  for (const [c, channel] of channels.entries()) {
    const gain = loud * shares[c]!
    let at = begin % channel.length
    for (let i = 0; i < sound.length; i++) {
      channel[at]! += gain * sound[i]!
      if (++at === channel.length) at = 0
    }
  }
}

/** From nothing to nothing, else it clicks. */
function fade(channel: Float32Array, rate: number, samples: number): void {
  const begin = 0.001 * rate
  const end = Math.max(0.004 * rate, samples)
  for (let i = 0; i < begin; i++) channel[i]! *= i / begin
  for (let i = 0; i < end; i++) channel[channel.length - 1 - i]! *= i / end
}

/** Makes the end of the held stretch run into its beginning, and back into what follows for whoever goes on. */
function hold(channel: Float32Array, [from, to]: [number, number], rate: number): void {
  const begin = Math.round(from * rate)
  const end = Math.round(to * rate)
  const seam = Math.round(SEAM * rate)
  const early = channel.slice(begin - seam, begin + seam)
  const late = channel.slice(end - seam, end + seam)
  const product = (a: Float32Array, b: Float32Array) => a.reduce((sum, x, i) => sum + x * b[i]!, 0)
  const alike = product(early, late) / Math.sqrt(product(early, early) * product(late, late))
  for (let i = 0; i < 2 * seam; i++) {
    const share = 1 - Math.abs(i - seam) / seam
    // noises add up to less than tones that swing together
    const power = share ** 2 + (1 - share) ** 2 + 2 * alike * share * (1 - share)
    channel[end - seam + i] = (share * early[i]! + (1 - share) * late[i]!) / Math.sqrt(power)
  }
}
