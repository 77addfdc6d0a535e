/*
 * Turns a written row, either a tune in bars or a sound of loose notes, into notes with a time in
 * seconds, a loudness and a place between left and right. For a tune, each voice's bars are split
 * into signs first, and only then read as notes, because a flute's note lasts until a later sign
 * that may stand in another bar. Pitches stay as written; `hertz` turns them into frequencies
 * separately.
 */
import type { Instrument, Note, Pitch, Sound, Tune, Voice } from '../../sounds/sound'
import { chance } from './chance'

export interface Placed extends Note {
  at: number
  loud: number
  pan: number
}

const BEATS = 4 // in a bar
const STRUM = 0.018 // seconds between the strings of a chord
const LATE = 0.008 // nobody plays exactly in time
const ACCENT = 1.5
const BREATH = 0.09 // how far a flute's note reaches into the next one

/** Seconds that a struck note rings. */
const rings: Record<Exclude<Instrument, 'flute'>, number> = {
  pluck: 2.4,
  wood: 0.12,
  drum: 0.5,
  gong: 3,
  noise: 0.2,
  sweep: 0.2,
}

const steps: Record<string, number> = { C: -9, D: -7, E: -5, F: -4, G: -2, A: 0, B: 2 }

/**
 * A number passes through as hertz. Names count from A4: C4 is 440 * 2 ** (-9 / 12), about 261.6.
 */
export function hertz(pitch: Pitch): number {
  if (typeof pitch === 'number') return pitch
  const [, letter = '', sharp, octave] = pitch.match(/^([A-G])(#?)(\d)$/) ?? []
  if (!letter) throw new Error(`there is no pitch ${pitch}`)
  return 440 * 2 ** ((steps[letter]! + (sharp ? 1 : 0)) / 12 + Number(octave) - 4)
}

export const isTune = (row: Sound | Tune): row is Tune => 'beats' in row

/** Seconds. */
export function lengthOf(row: Sound | Tune): number {
  // The longest voice decides, and what rings beyond its last bar isn't counted. Three bars at 60
  // beats a minute make 12 seconds.
  if (isTune(row)) return Math.max(...row.parts.map(({ bars }) => bars.length)) * barOf(row)
  return Math.max(...row.parts.map(({ at = 0, lasts }) => at + lasts))
}

const barOf = ({ beats }: Tune) => (BEATS * 60) / beats

export function notesOf(row: Sound | Tune): Placed[] {
  // Each voice gets a seed of its own, so that voices don't share one row of chances.
  if (isTune(row)) return row.parts.flatMap((voice, i) => [...played(voice, barOf(row), i + 1)])
  return row.parts.map(note => ({ at: 0, loud: 1, pan: 0, ...note }))
}

function* played(voice: Voice, bar: number, seed: number): Generator<Placed> {
  const { by, loud = 1, pan = 0 } = voice
  const random = chance(seed)
  const signs = voice.bars.flatMap((text, i) => {
    const all = text.trim().split(/\s+/)
    // The number of signs must divide 48, so 3, 4, 6, 8 or 16 fit, and 5 throws.
    if (48 % all.length) throw new Error(`bar ${i + 1} has ${all.length} signs: ${text}`)
    return all.map((sign, k) => ({ sign, at: (i + k / all.length) * bar }))
  })
  const end = voice.bars.length * bar
  for (const [i, { sign, at }] of signs.entries()) {
    if (sign === '.' || sign === '-') continue
    // A dot prolongs the note, while a dash ends it as another note would; without either the
    // tune's end does.
    const next = signs.slice(i + 1).find(other => other.sign !== '.')?.at ?? end
    const lasts = by === 'flute' ? next - at + BREATH : (voice.rings ?? rings[by])
    const accent = sign.endsWith('!') ? ACCENT : 1
    for (const [string, name] of sign.replace('!', '').split('+').entries()) {
      const [pitch, to] = name.split('/') as [string, string?]
      const late = string * STRUM + random() * LATE
      yield { by, pitch, ...(to && { to }), lasts, at: at + late, loud: loud * accent * (0.85 + random() * 0.3), pan }
    }
  }
}
