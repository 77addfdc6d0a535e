import { Effect, type Piece, track } from '#prefabs/kit/Effect'

/** One row of the wall of ice: it breaks out of the ground, stands there and melts. */
export default (
  <Effect
    name="ShenHaiJuRenIceRow"
    pieces={[-0.36, 0, 0.36].map(
      (x, i): Piece => ({
        shape: { make: 'effectSpikes', color: '#3E9BEB', top: '#E6F7FF', count: 5, high: 1.5, thick: 0.5 },
        material: 'thing',
        ground: true,
        x,
        y: i % 2 ? 0.1 : -0.1,
        turn: 70 * i,
        size: i % 2 ? 0.56 : 0.44,
        moves: { scale: track([0, 0], [0.08, 1.2], [0.16, 1], [0.9, 1], [1.25, 0]) },
      }),
    )}
  />
)
