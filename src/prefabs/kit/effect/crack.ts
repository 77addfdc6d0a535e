import { type Piece, track } from './pieces'

/** The ground breaks: cracks run out from the middle. Unlike a star it lies below whoever stands there. */
export function crack(size: number, color: string, ground: string, seconds = 0.6, delay = 0): Piece {
  return {
    shape: { make: 'effectWhirl', color, ground, core: '#FFF8EA', arms: 9, winds: 14, width: 0.2, fill: 0.75 },
    ground: true,
    size,
    moves: {
      scale: track([delay, 0], [delay + 0.1, 0.95], [delay + seconds, 1]),
      opacity: track([delay, 255], [delay + seconds * 0.6, 255], [delay + seconds, 0]),
    },
  }
}
