import type { Tune } from '../../sound'

// The maze: few notes in a large hall. It leans on E, where these five notes never come to rest.

export default {
  beats: 60,
  room: 0.9,
  volume: 0.3,
  parts: [
    {
      by: 'pluck',
      pan: -0.3,
      rings: 4,
      bars: [
        'E3+B3 . . . . . . E5',
        '. . . F#5 . . . .',
        'D3+A3 . . . . . B4 .',
        'A4/B4 . . . . . . .',
        'E3+B3 . . . . . . B5',
        '. . . A5 . . F#5 .',
        'B2+F#3 . . . . . D5 .',
        'E5 . . . . . . .',
        'A2+E3 . . . . . A4 .',
        'B4 . . D5 . . . .',
        'B2+F#3 . . . F#5 . E5 .',
        'B4 . . . . . . .',
      ],
    },
    {
      by: 'flute',
      loud: 0.6,
      pan: 0.3,
      bars: [
        '-',
        '- . . . B4 . . .',
        'D5/E5 . . . . . . .',
        '. . . . - . . .',
        '-',
        '-',
        'F#5 . . . E5 . D5 .',
        'B4 . . . . . - .',
        '-',
        '- . . . E5 . F#5 .',
        'A5/F#5 . . . . . . .',
        'E5 . . . . . - .',
      ],
    },
    {
      by: 'drum',
      loud: 1,
      bars: Array.from({ length: 12 }, (_, i) => (i % 2 ? '-' : 'A2 . . . . . . A2')),
    },
    {
      by: 'gong',
      loud: 0.5,
      pan: 0.1,
      rings: 4,
      bars: Array.from({ length: 12 }, (_, i) => (i % 6 === 3 ? '- . B3 .' : '-')),
    },
    {
      by: 'wood',
      loud: 0.4,
      pan: 0.6,
      bars: Array.from({ length: 12 }, (_, i) => (i % 3 === 1 ? '- . . . . A5 . E5' : '-')),
    },
  ],
} satisfies Tune
