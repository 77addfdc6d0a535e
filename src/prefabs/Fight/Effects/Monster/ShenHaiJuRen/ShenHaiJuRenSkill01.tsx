import { Still } from '#fight/effects/Still'
import { crack, Dust, Effect, foes, Strewn, splash, star, wave } from '#prefabs/kit/Effect'

/** Both fists strike, and the sea answers from below. */
export default (
  <Effect
    name="ShenHaiJuRenSkill01"
    turned
    pieces={[
      crack(0.96, '#58B7F2', '#1F4A78', 0.8),
      wave(1.14, foes, 0.5),
      star(1.05, ['#58B7F2', '#1F4A78', '#FFFFFF'], 0.24, { points: 11 }),
      splash(1, '#2C8FD8', 0.6, 0.06),
    ]}
  >
    <node name="Around">
      <Still />
      <Strewn
        picture="drop"
        color="#8FDBFF"
        count={12}
        from={0.3}
        up={30}
        speed={[1, 1.8]}
        falls={0.45}
        life={[0.45, 0.7]}
        size={[0.09, 0.15]}
        turn={0}
      />
      <Dust color="#EAF8FF" from={0.44} size={[0.14, 0.22]} speed={[0.6, 1]} />
    </node>
  </Effect>
)
