import { Effect, Rising, track } from '#prefabs/kit/Effect'

/** Flames close around him, and hold. */
export default (
  <Effect
    name="YanMoShieldSummon"
    pieces={[
      {
        shape: { make: 'effectShield', color: '#FF8C33', edge: '#C7372F', points: 14 },
        moves: {
          scale: track([0, 2], [0.2, 1.15], [0.28, 1.3], [0.5, 1.4]),
          rotZ: track([0, -90], [0.28, 0]),
          opacity: track([0, 0], [0.08, 255], [0.3, 255], [0.5, 0]),
        },
      },
    ]}
  >
    <Rising picture="flame" color="#FF8C33" count={14} from={0.5} size={[0.3, 0.46]} speed={[1, 1.8]} />
  </Effect>
)
