import type { Tune } from '../../sound'

// Fights: strings that gallop, drums, and a call that climbs line by line.

const B = 'B2! B3 B2 F#3 B2! B3 A3 F#3'
const A = 'A2! A3 A2 E3 A2! A3 F#3 E3'
const D = 'D3! D4 D3 A3 D3! D4 B3 A3'
const E = 'E3! E4 E3 B3 E3! E4 D4 B3'

const march = 'D3! . . . D3 . A3 . D3! . . D3 . . A3 .'
const roll = 'D3! . . . D3 . A3 . D3! . D3 D3 A3 A3 A3! A3'
const sticks = '- A5 - A5 - A5 A5 A5'

export default {
  beats: 120,
  room: 0.25,
  volume: 0.3,
  parts: [
    {
      by: 'pluck',
      pan: -0.2,
      rings: 1.4,
      bars: [
        'B4! . B4 D5 E5 . D5 B4',
        'A4 . B4 . F#4 . . .',
        'D5! . D5 E5 F#5 . E5 D5',
        'E5 . D5 B4 A4 . . .',
        'B4! . B4 D5 E5 . F#5 .',
        'A5! . F#5 E5 F#5 . . .',
        'E5 . F#5 E5 D5 . B4 D5',
        'B4! . . . F#4 . A4 .',

        'F#4 A4 D5 A4 F#4 A4 D5 A4',
        'E4 A4 B4 A4 E4 A4 B4 A4',
        'F#4 B4 D5 B4 F#4 B4 D5 B4',
        'E4 B4 E5 B4 E4 B4 E5 B4',
        'F#4 A4 D5 A4 F#4 A4 D5 A4',
        'E4 A4 B4 A4 E4 A4 B4 A4',
        'F#4 B4 D5 B4 F#4 B4 D5 E5',
        'B4 D5 F#5 D5 B4 D5 F#5 A5',

        'B4+B5! . B5 A5 F#5 . A5 .',
        'B4+B5! . . . F#5 . E5 .',
        'D5 E5 F#5 A5 B5! . A5 F#5',
        'E5! . . . . . D5 E5',
        'F#5! . F#5 E5 D5 . E5 .',
        'F#5 A5 F#5 E5 D5 . B4 .',
        'A4 . B4 D5 E5! . D5 E5',
        'B4+F#5! . . . F#4 A4 B4 D5',
      ],
    },
    {
      by: 'pluck',
      loud: 0.7,
      pan: 0.2,
      rings: 0.7,
      bars: [B, B, D, A, B, D, E, B, D, A, B, E, D, A, B, B, B, B, D, E, D, B, A, B],
    },
    {
      by: 'flute',
      loud: 0.8,
      bars: [
        ...Array(8).fill('-'),
        'F#5 . . . A5 . . F#5',
        'E5 . . . . . D5 E5',
        'F#5 . . E5 D5 . B4 .',
        'E5 . . . . . . -',
        'F#5 . . . A5 . . B5',
        'A5 . . F#5 E5 . F#5 .',
        'D5 . . E5 F#5 . E5 D5',
        'B4/D5 . . . . . . -',
        'F#5 . . . . . . .',
        'D5 . . . . . . -',
        'F#5 . . . . . . .',
        'B4 . . . . . . -',
        ...Array(4).fill('-'),
      ],
    },
    {
      by: 'drum',
      loud: 0.8,
      rings: 0.35,
      bars: Array.from({ length: 24 }, (_, i) => (i % 4 === 3 ? roll : march)),
    },
    {
      by: 'wood',
      loud: 0.4,
      pan: 0.4,
      bars: Array.from({ length: 24 }, (_, i) => (i < 8 ? '-' : sticks)),
    },
    {
      by: 'gong',
      loud: 0.8,
      bars: Array.from({ length: 24 }, (_, i) => (i % 8 ? '-' : 'D4 . . .')),
    },
  ],
} satisfies Tune
