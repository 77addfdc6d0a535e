import { Still } from '#fight/effects/Still'
import { Dust, Effect, type Piece, Stones, track, wave } from '#prefabs/kit/Effect'

const furrow = (x: number): Piece => ({
  shape: { make: 'effectTrack', color: '#7A4A2C', edge: '#B97A45', width: 0.2 },
  material: 'flat',
  ground: true,
  x,
  y: 0.42 - Math.abs(x) * 0.5,
  size: 0.8 - Math.abs(x) * 0.8,
  moves: { scaleZ: track([0, 0.1], [0.14, 1]), opacity: track([0, 255], [0.4, 255], [0.7, 0]) },
})

/** His rake has torn up the ground. */
export default (
  <Effect
    name="ZhuBaJieSkill01"
    turned
    pieces={[wave(1, '#B97A45', 0.5, { fill: 0.3 }), ...[-0.32, -0.16, 0, 0.16, 0.32].map(furrow)]}
  >
    <node name="Around">
      <Still />
      <Stones color="#9A6238" count={14} from={0.3} />
      <Dust color="#F3E2C0" from={0.3} size={[0.12, 0.2]} speed={[0.4, 0.8]} />
    </node>
  </Effect>
)
