import type { Instrument, Note, Pitch, Sound } from './sound'

// Short ways to write the notes of a sound.

type More = Partial<Omit<Note, 'by' | 'pitch' | 'lasts'>>
const of =
  (by: Instrument) =>
  (pitch: Pitch, lasts: number, more: More = {}): Note => ({ by, pitch, lasts, ...more })

export const pluck = of('pluck')
export const flute = of('flute')
export const wood = of('wood')
export const drum = of('drum')
export const gong = of('gong')
export const noise = of('noise')
export const sweep = of('sweep')

/** One after the other, `every` seconds; the last one may ring for longer. */
export function run(play: typeof pluck, pitches: string, every: number, lasts: number, more: More = {}): Note[] {
  return pitches.split(' ').map((pitch, i) => play(pitch, lasts, { ...more, at: (more.at ?? 0) + i * every }))
}

/** Things that strike or fly: never twice alike. */
export const hit = (...parts: Note[]): Sound => ({ parts, varies: true })
export const chime = (...parts: Note[]): Sound => ({ parts, room: 0.25 })
export const tap = (...parts: Note[]): Sound => ({ parts })
