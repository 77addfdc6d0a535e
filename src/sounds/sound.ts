// Sounds as data: notes for the small synthesiser. A sound's path is that of its file below `sounds/`; a file with
// several adds their names. All tunes and chimes keep to D E F# A B, so whatever sounds together is in tune.

export type Instrument = 'pluck' | 'flute' | 'wood' | 'drum' | 'gong' | 'noise' | 'sweep'
export type Pitch = string | number // 'F#4', or hertz

export interface Note {
  by: Instrument
  pitch: Pitch // noise: the middle of its band
  to?: Pitch // where it glides
  lasts: number // seconds until it has died away
  at?: number // seconds
  loud?: number // beside the other notes, 1 by default
  swell?: number // noise, sweep: seconds until it is loudest
  stays?: number // noise, sweep: and for how long it is
  wide?: number // noise: octaves
}

/** All sounds come out equally loud, and the room's echo ends with the last note. */
export interface Sound {
  parts: Note[]
  room?: number // how much of the room is heard, 0 to 1
  varies?: boolean // each time at a slightly different pitch
  holds?: [from: number, to: number] // seconds that go round when it's played as a loop
}

/** A piece in four-four time that goes round without a seam. */
export interface Tune {
  beats: number // a minute
  room: number
  volume?: number // at which the game plays it: it comes out louder by as much
  parts: Voice[]
}

/**
 * Bar by bar, each divided evenly by its signs: `.` lets the last note go on, `-` ends it, `D3+A3` are struck together,
 * `E5/F#5` glides up, `!` is an accent.
 */
export interface Voice {
  by: Instrument
  bars: string[]
  loud?: number
  pan?: number // −1 left, 1 right
  rings?: number // seconds until a struck note has died away
}
