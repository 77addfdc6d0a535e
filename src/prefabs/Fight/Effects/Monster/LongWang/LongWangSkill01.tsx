import { Still } from '#fight/effects/Still'
import { crack, Dust, Effect, foes, Strewn, splash, track, wave } from '#prefabs/kit/Effect'

/** His tail comes down, and takes half the sea along. */
export default (
  <Effect
    name="LongWangSkill01"
    turned
    pieces={[
      crack(0.96, '#8FF0E0', '#17607A', 0.8),
      wave(1.12, foes, 0.5),
      {
        shape: { make: 'effectFan', color: '#36B7B0', edge: '#17607A', core: '#FFFFFF', angle: 150 },
        material: 'flat',
        ground: true,
        lift: 0.05,
        y: 0.2,
        size: 0.85,
        moves: {
          rotY: track([0, 75], [0.18, -50], [0.4, -70]),
          scale: track([0, 0.7], [0.15, 1], [0.4, 1.08]),
          opacity: track([0, 255], [0.22, 240], [0.4, 0]),
        },
      },
      splash(1, '#36B7B0', 0.6, 0.05),
    ]}
  >
    <node name="Around">
      <Still />
      <Strewn
        picture="drop"
        color="#8FF0E0"
        count={14}
        from={0.35}
        up={34}
        speed={[1, 1.9]}
        falls={0.45}
        life={[0.5, 0.8]}
        size={[0.09, 0.15]}
        turn={0}
      />
      <Dust color="#EAFBFF" from={0.44} size={[0.14, 0.22]} speed={[0.6, 1]} />
    </node>
  </Effect>
)
