import { Still } from '#fight/effects/Still'
import { Dust, Effect, foes, Rising, star, track, wave } from '#prefabs/kit/Effect'

/** A dragon's claws tear the ground open, and it burns. */
export default (
  <Effect
    name="HuoLongExp"
    turned
    pieces={[
      wave(1.1, foes, 0.45, { fill: 0.35 }),
      {
        shape: { make: 'effectClaws', color: '#FF7A1E', edge: '#8E1D27', core: '#FFE14A' },
        material: 'flat',
        ground: true,
        lift: 0.05,
        size: 0.92,
        moves: {
          scaleZ: track([0, 0.1], [0.09, 1.08], [0.14, 1]),
          opacity: track([0, 255], [0.5, 255], [0.8, 0]),
        },
      },
      star(0.8, ['#FF8C33', '#8E1D27'], 0.2, { points: 11 }),
    ]}
  >
    <node name="Around">
      <Still />
      <Rising picture="flame" color="#FF8C33" count={12} from={0.36} size={[0.13, 0.22]} speed={[0.4, 0.8]} />
      <Dust color="#FFE0C0" count={10} from={0.44} size={[0.14, 0.22]} speed={[0.6, 1]} />
    </node>
  </Effect>
)
