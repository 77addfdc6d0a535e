import { Still } from '#fight/effects/Still'
import { Effect, Sparks, star } from '#prefabs/kit/Effect'

/** The wheel flings its shadows off. */
export default (
  <Effect
    name="ChaLiWeaponExp"
    turned
    pieces={[
      star(2.2, ['#FF4F7E', '#4A1F4A'], 0.28, { points: 12 }),
      star(1.3, ['#FFE14A', '#FF4F7E'], 0.24, { delay: 0.06, turn: 15 }),
    ]}
  >
    <node name="Around">
      <Still />
      <Sparks picture="spark" color="#FFE14A" count={10} size={[0.4, 0.7]} speed={[3, 5]} />
    </node>
  </Effect>
)
