import type { Note } from '../../sounds/sound'
import { chance } from './chance'
import { hertz } from './score'

// Wood, skin and bronze ring in several tones at once, which don't fit together as those of a string do.

interface Body {
  gain: number
  tones: [ratio: number, loud: number, lasts: number][] // beside the lowest
  bend?: number // how much too high it begins, as a share of the pitch
  bends?: number // seconds until most of that is gone
  blooms?: number // seconds by which each further tone comes later
  knock: number // the stick itself
}

const strike =
  ({ gain, tones, bend = 0, bends = 1, blooms = 0, knock }: Body) =>
  (note: Note, rate: number): Float32Array => {
    const sound = new Float32Array(Math.ceil(note.lasts * rate))
    const pitch = hertz(note.pitch)
    const last = note.to ? hertz(note.to) / pitch - 1 : 0
    // swings since the beginning, of a tone of one hertz
    const swings = sound.map((_, i) => {
      const t = i / rate
      return t + bend * bends * (1 - Math.exp(-t / bends)) + (last * t * t) / (2 * note.lasts)
    })
    const whole = tones.reduce((sum, [, loud]) => sum + loud, 0)
    for (const [k, [ratio, loud, lasts]] of tones.entries()) {
      if (pitch * ratio > rate * 0.4) continue
      const speed = 2 * Math.PI * pitch * ratio
      const fade = Math.exp(-6.9 / (note.lasts * lasts * rate))
      const rise = blooms ? 1 - Math.exp(-1 / (blooms * (k + 0.3) * rate)) : 1
      let left = (gain * loud) / whole
      let risen = 0
      for (let i = 0; i < sound.length; i++) {
        risen += (1 - risen) * rise
        sound[i]! += left * risen * Math.sin(speed * swings[i]!)
        left *= fade
      }
    }
    const random = chance(Math.round(pitch))
    let loud = gain * knock
    let dull = 0
    for (let i = 0; i < sound.length && loud > 1e-4; i++) {
      dull += (random() * 2 - 1 - dull) * 0.4
      sound[i]! += loud * dull
      loud *= 1 - 1 / (0.004 * rate)
    }
    return sound
  }

export const wood = strike({
  gain: 2.2,
  tones: [
    [1, 1, 1],
    [2.57, 0.45, 0.5],
    [4.35, 0.2, 0.3],
  ],
  knock: 0.5,
})

export const drum = strike({
  gain: 1.5,
  tones: [
    [1, 1, 1],
    [1.59, 0.55, 0.7],
    [2.14, 0.4, 0.55],
    [2.65, 0.3, 0.45],
    [3.5, 0.2, 0.35],
    [4.83, 0.12, 0.25],
  ],
  bend: 0.35,
  bends: 0.03,
  knock: 0.7,
})

/** Each tone twice, a little apart: that makes it shimmer. */
const bronze: [number, number, number][] = [
  [1, 1, 1],
  [1.51, 0.5, 0.9],
  [2.03, 0.8, 0.8],
  [2.76, 0.6, 0.7],
  [3.47, 0.5, 0.6],
  [4.29, 0.4, 0.55],
  [5.42, 0.3, 0.5],
  [6.79, 0.2, 0.4],
]

export const gong = strike({
  gain: 2.6,
  tones: bronze.flatMap(([ratio, loud, lasts]) => [
    [ratio, loud, lasts],
    [ratio * 1.004, loud * 0.6, lasts],
  ]),
  bend: 0.02,
  bends: 0.15,
  blooms: 0.004,
  knock: 0.15,
})
