import { Effect, track } from '#prefabs/kit/Effect'

/** Tells where a meteor will land, and when: the inner ring closes in. */
export default (
  <Effect
    name="ZhuGeliangStoneMarker"
    pieces={[
      {
        shape: { make: 'effectRing', color: '#FF8C33' },
        ground: true,
        moves: { opacity: track([0, 0], [0.15, 255], [0.95, 255], [1, 0]), rotY: track([0, 0], [1, 60]) },
      },
      {
        shape: { make: 'effectRing', color: '#FFF1C9', width: 0.04, fill: 0, dashes: 0 },
        ground: true,
        moves: { scale: track([0, 1], [1, 0.1]), opacity: track([0, 0], [0.15, 255], [1, 255]) },
      },
    ]}
  />
)
