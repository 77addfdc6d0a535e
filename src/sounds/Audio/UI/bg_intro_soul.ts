import type { Tune } from '../../sound'
import home from '../Music/main_bgm'

// While the game loads: the song of home without its turn, on the flute alone.

const song = home.parts[0].bars

export default {
  beats: 60,
  room: 0.7,
  parts: [
    { by: 'flute', pan: 0.1, bars: [...song.slice(0, 8), ...song.slice(12)] },
    {
      by: 'pluck',
      loud: 0.6,
      pan: -0.2,
      rings: 4,
      bars: [
        'D3+A3 . . . . . D4 .',
        'A2+E3 . . . . . B3 .',
        'B2+F#3 . . . . . D4 .',
        'A2+E3 . . . A4 . B4 .',
        'D3+A3 . . . . . D4 .',
        'A2+E3 . . . . . B3 .',
        'B2+F#3 . . . . . . .',
        'D3+A3 . . . . . F#4 .',
        'D3+A3 . . . . . D4 .',
        'B2+F#3 . . . . . D4 .',
        'A2+E3 . . . . . B3 .',
        'D3+A3 . . . D4 . F#4 .',
      ],
    },
  ],
} satisfies Tune
