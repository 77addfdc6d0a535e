import { Still } from '#fight/effects/Still'
import { Effect, Sparks, star } from '#prefabs/kit/Effect'

/** Her trident opens the sky. */
export default (
  <Effect name="NaJiaSkill02Exp" turned pieces={[star(3, ['#7FD8FF', '#2C74C9', '#FFFFFF'], 0.3, { points: 12 })]}>
    <node name="Around">
      <Still />
      <Sparks picture="drop" color="#DDF5FF" count={12} size={[0.3, 0.5]} speed={[3, 5]} falls={0.6} turn={0} />
    </node>
  </Effect>
)
