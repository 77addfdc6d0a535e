import type { Instrument, Note } from '../../sounds/sound'
import { chance } from './chance'
import { hertz } from './score'
import { drum, gong, wood } from './struck'

/** Draws one note, silent at its end. All instruments are about equally loud. */
export type Play = (note: Note, rate: number) => Float32Array

const count = (note: Note, rate: number) => Math.ceil(note.lasts * rate)

/** Hertz at each moment from 0 to 1: steady, or gliding evenly through the notes between. */
function glide(note: Note): (share: number) => number {
  const from = hertz(note.pitch)
  if (!note.to) return () => from
  const octaves = Math.log2(hertz(note.to) / from)
  return share => from * 2 ** (octaves * share)
}

/** Rises within `swell`, stays, and then dies away to nothing. */
function swelling({ swell = 0.003, stays = 0, lasts }: Note): (t: number) => number {
  const fall = lasts - swell - stays
  const last = Math.exp(-6)
  return t => {
    if (t < swell) return Math.sin((Math.PI / 2) * (t / swell)) ** 2
    if (t < swell + stays) return 1
    return Math.max(0, (Math.exp((-6 * (t - swell - stays)) / fall) - last) / (1 - last))
  }
}

/** A string: what the finger gives it runs to and fro, and loses its highs first. */
const pluck: Play = (note, rate) => {
  const tone = hertz(note.pitch)
  const period = rate / tone
  // of the highs a low string loses more in each round, since it has fewer of them in a second
  const soft = Math.min(0.5, 40 / tone)
  const round = Math.floor(period - soft - 0.1)
  const rest = period - soft - round // a part of a sample, without which it would be out of tune
  const tuning = (1 - rest) / (1 + rest)
  const keep = 10 ** (-3 / (tone * note.lasts))

  const random = chance(round)
  const string = new Float32Array(round)
  const picked = round * 0.14 // where the finger stands
  for (let i = 0; i < round; i++) string[i] = (i < picked ? 1 : -0.16) + (random() - 0.5) * 0.5

  const sound = new Float32Array(count(note, rate))
  let at = 0
  let last = 0
  let passed = 0
  let before = 0
  for (let i = 0; i < sound.length; i++) {
    const now = string[at]!
    const soften = keep * ((1 - soft) * now + soft * last)
    last = now
    passed = tuning * (soften - passed) + before
    before = soften
    string[at] = passed
    if (++at === round) at = 0
    sound[i] = now
  }
  return note.to ? bent(sound, note) : sound
}

/** The finger presses the string just after it was plucked. */
function bent(sound: Float32Array, note: Note): Float32Array {
  const octaves = Math.log2(hertz(note.to!) / hertz(note.pitch))
  const bend = sound.length * 0.1
  const out = new Float32Array(sound.length)
  let at = 0
  for (let i = 0; i < out.length && at < sound.length - 2; i++) {
    const whole = Math.floor(at)
    out[i] = sound[whole]! + (sound[whole + 1]! - sound[whole]!) * (at - whole)
    const share = Math.min(1, i / bend)
    at += 2 ** (octaves * share * share * (3 - 2 * share))
  }
  return out
}

/** How loud the overtones of a bamboo flute are. */
const overtones = [1, 0.4, 0.26, 0.1, 0.06]

const flute: Play = (note, rate) => {
  const sound = new Float32Array(count(note, rate))
  const at = glide(note)
  const bend = Math.min(note.lasts, 0.5) // a long note rests where it has gone
  const air = band(chance(7), rate, 2)
  let phase = 0
  for (let i = 0; i < sound.length; i++) {
    const t = i / rate
    const begun = Math.min(1, t / 0.06)
    const loud = begun * begun * (3 - 2 * begun) * Math.min(1, (note.lasts - t) / 0.1)
    const shaking = Math.min(1, Math.max(0, t - 0.25) / 0.4) * Math.sin(t * 33) // a calm vibrato that comes late
    const tone = at(Math.min(1, t / bend)) * (1 + 0.005 * shaking - 0.02 * (1 - begun))
    phase += (2 * Math.PI * tone) / rate
    // the sines of all overtones from those of the first
    const twice = 2 * Math.cos(phase)
    let sine = Math.sin(phase)
    let lower = 0
    let sum = 0
    for (const share of overtones) {
      sum += share * sine
      const next = twice * sine - lower
      lower = sine
      sine = next
    }
    sound[i] = loud * (0.33 * (1 + 0.1 * shaking) * sum + (0.03 + 0.12 * (1 - begun)) * air(tone * 2))
  }
  return sound
}

/** Hiss around a pitch that may move, `wide` in octaves; equally strong wherever it is. */
function band(random: () => number, rate: number, wide: number): (tone: number) => number {
  const narrow = 2 ** (wide / 2) - 2 ** (-wide / 2)
  const gain = 80 / Math.sqrt(narrow)
  let low = 0
  let mid = 0
  return tone => {
    const g = Math.tan((Math.PI * Math.min(tone, rate * 0.45)) / rate)
    const high = (random() * 2 - 1 - low - (narrow + g) * mid) / (1 + g * (narrow + g))
    const was = mid + g * high
    const out = (was * narrow * gain) / Math.sqrt(tone)
    low += 2 * g * was
    mid = was + g * high
    return out
  }
}

const noise: Play = (note, rate) => {
  const sound = new Float32Array(count(note, rate))
  const at = glide(note)
  const loud = swelling(note)
  const air = band(chance(sound.length), rate, note.wide ?? 1.5)
  for (let i = 0; i < sound.length; i++) sound[i] = loud(i / rate) * air(at(i / sound.length))
  return sound
}

const sweep: Play = (note, rate) => {
  const sound = new Float32Array(count(note, rate))
  const at = glide(note)
  const loud = swelling(note)
  let phase = 0
  for (let i = 0; i < sound.length; i++) {
    phase += (2 * Math.PI * at(i / sound.length)) / rate
    sound[i] = loud(i / rate) * (0.55 * Math.sin(phase) + 0.15 * Math.sin(2 * phase) + 0.06 * Math.sin(3 * phase))
  }
  return sound
}

export const instruments: Record<Instrument, Play> = { pluck, flute, wood, drum, gong, noise, sweep }
