import { Still } from '#fight/effects/Still'
import { Dust, Effect, star, wave } from '#prefabs/kit/Effect'

export default (
  <Effect
    name="SiMaYiRelicExp"
    turned
    pieces={[
      wave(0.8, '#8E7AD6', 0.4, { fill: 0.3 }),
      star(0.6, ['#BFA6F5', '#4F4390', '#FFFFFF'], 0.22, { points: 8 }),
    ]}
  >
    <node name="Around">
      <Still />
      <Dust color="#E3D8F5" from={0.2} size={[0.1, 0.16]} speed={[0.4, 0.7]} />
    </node>
  </Effect>
)
