/*
 * Checks the path from written notes to samples: how bars are read, whether instruments hit their
 * pitch, whether loudness agrees with known values, and whether loops join. Notes and single
 * instruments are tested directly, tunes and held sounds through `drawUp`. Measurements on samples
 * share one rate, and `sine` supplies the reference tones.
 */
import { expect, test } from 'vitest'
import type { Note, Sound, Tune } from '../../sounds/sound'
import { drawUp } from './drawUp'
import { instruments } from './instruments'
import { loudness } from './loudness'
import { hertz, lengthOf, notesOf } from './score'

const RATE = 44100
const sine = (tone: number, seconds: number) =>
  Float32Array.from({ length: seconds * RATE }, (_, i) => Math.sin((2 * Math.PI * tone * i) / RATE))

test('a voice is written in bars that are divided evenly', () => {
  const voice = (...bars: string[]): Tune => ({ beats: 60, room: 0, parts: [{ by: 'flute', bars }] })
  // At 60 beats a bar lasts 4 seconds, so the third of four signs starts at 2.
  const notes = notesOf(voice('D5 . E5/F#5 -', 'A4+D5! . . . . . . .'))
  // Rounding swallows the small delays between strings and the flute's 0.09 seconds of overlap.
  expect(notes.map(({ pitch, to, at, lasts }) => [pitch, to, Math.round(at), Math.round(lasts)])).toEqual([
    ['D5', undefined, 0, 2],
    ['E5', 'F#5', 2, 1],
    ['A4', undefined, 4, 4],
    ['D5', undefined, 4, 4],
  ])
  expect(lengthOf(voice('-', '-', '-'))).toBe(12)
  expect(() => notesOf(voice('-', 'D5 E5 D5 E5 D5'))).toThrow('bar 2 has 5 signs')
  expect(() => hertz('H5')).toThrow('H5')
})

test.each(['pluck', 'flute', 'wood'] as const)('%s is in tune, low and high', by => {
  for (const pitch of ['A2', 'D4', 'F#5', 'D6']) {
    const note: Note = { by, pitch, lasts: 1 }
    // Half a second from the middle, past the attack.
    const sound = instruments[by](note, RATE).subarray(0.3 * RATE, 0.8 * RATE)
    const strength = (cents: number) => {
      const tone = sine(hertz(pitch) * 2 ** (cents / 1200), 1)
      // its beginning may lie anywhere in a swing
      const [sin, cos] = [0, Math.round(RATE / hertz(pitch) / 4)].map(shift =>
        sound.reduce((sum, x, i) => sum + x * tone[i + shift]!, 0),
      )
      // Sine and cosine together give a strength that doesn't depend on the phase. The shift of a
      // quarter swing stays inside `tone`, which is twice as long as the cut.
      return Math.hypot(sin!, cos!)
    }
    expect(strength(0), pitch).toBeGreaterThan(Math.max(strength(-25), strength(25)))
  }
})

test('loudness is that of the standard', () => {
  // ITU-R BS.1770: a full sine of 997 hertz on one of two channels
  const full = sine(997, 2)
  expect(loudness([full, new Float32Array(full.length)], RATE)).toBeCloseTo(-3.01, 1)
  expect(loudness([full], RATE)).toBeCloseTo(0, 1) // from both speakers
  expect(loudness([sine(60, 2)], RATE)).toBeLessThan(-3)
})

test('a tune goes on sounding where it begins again, and a held sound where it goes round', () => {
  // D4 is struck at second 3 of 4 and rings for 3, so what sounds in the first second can only
  // come from the round before.
  const late: Tune = { beats: 60, room: 0.5, parts: [{ by: 'gong', bars: ['- . . D4'] }] }
  const [left] = drawUp(late, RATE) as [Float32Array]
  expect(loudness([left.subarray(0, RATE)], RATE)).toBeGreaterThan(-40)

  const held: Sound = { parts: [{ by: 'noise', pitch: 500, lasts: 1, stays: 0.8 }], holds: [0.2, 0.6] }
  const [sound] = drawUp(held, RATE) as [Float32Array]
  const [from, to] = held.holds!.map(t => Math.round(t * RATE)) as [number, number]
  // Playback jumps from the end of the hold to its start. If the samples just before both points
  // agree, the step across the jump is the one the sound takes anyway, and no click is heard.
  expect(sound[to - 1]).toBeCloseTo(sound[from - 1]!, 2)
  expect(loudness([sound.slice(from, to)], RATE)).toBeGreaterThan(-25)
})
