import type { Tune } from '../../sound'

// Home: a calm song in four lines (it begins, goes on, turns, comes home). The strings sing, the flute answers them and
// leads the third line.

const D = 'D3 . A3 . D4 . F#4 .'
const B = 'B2 . F#3 . B3 . D4 .'
const A = 'A2 . E3 . A3 . B3 .'
const E = 'E3 . B3 . E4 . F#4 .'
const home = 'D3 A3 D4 F#4 A4 . . .'

export default {
  beats: 70,
  room: 0.5,
  parts: [
    {
      by: 'pluck',
      pan: -0.15,
      bars: [
        'F#5 . . E5 D5 . B4 .',
        'A4 . B4 D5 A4 . . .',
        'B4 . D5 E5 F#5 . A5 F#5',
        'D5/E5 . . . . . . .',

        'F#5 . . E5 D5 . B4 .',
        'A4 . B4 D5 E5 . . .',
        'F#5 . E5 D5 B4 . D5 E5',
        'D5 . . . A4 . D5 .',

        'D5+A5 . . . . . F#5 .',
        'E5 . . . B4 . . .',
        'D5 . . . . . F#5 E5',
        'B4 . . . E5 . . .',

        'F#5 . . E5 D5 . B4 .',
        'A4 . D5 . B4 . A4 .',
        'B4 . D5 E5 D5/E5 . D5 B4',
        'A4+D5 . . . . . . .',
      ],
    },
    {
      by: 'pluck',
      loud: 0.6,
      pan: 0.25,
      rings: 3,
      bars: [D, A, B, A, D, A, B, home, D, A, B, E, D, D, A, home],
    },
    {
      by: 'flute',
      loud: 0.75,
      pan: 0.1,
      bars: [
        '-',
        '-',
        '-',
        '- . . . B5 . A5 .',

        'F#5 . . . . . . -',
        '-',
        '-',
        '- . . . F#5 . E5 F#5',

        'A5 . . B5 A5 . F#5 .',
        'E5 . F#5 A5 B5 . . .',
        'D6 . . B5 A5 . F#5 E5',
        'F#5 . . . E5 . . .',

        'D5 . . . . . . -',
        '-',
        '-',
        '- . . . F#5 . E5 .',
      ],
    },
    {
      by: 'drum',
      loud: 0.8,
      bars: Array.from({ length: 16 }, (_, i) => (i % 4 === 3 ? 'D3 . . . A3 . A3 .' : 'D3 . . . . . A3 .')),
    },
  ],
} satisfies Tune
