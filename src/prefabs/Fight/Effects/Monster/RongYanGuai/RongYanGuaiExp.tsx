import { Still } from '#fight/effects/Still'
import { crack, Effect, foes, Rising, Stones, star, wave } from '#prefabs/kit/Effect'

/** It has swallowed its anger long enough. */
export default (
  <Effect
    name="RongYanGuaiExp"
    turned
    pieces={[
      crack(0.97, '#FFB02E', '#8E2F1D', 0.9),
      wave(1.12, foes, 0.45),
      star(0.95, ['#FF7A1E', '#8E2F1D'], 0.26, { points: 12 }),
    ]}
  >
    <node name="Around">
      <Still />
      <Stones color="#5E3A3A" count={10} size={[0.1, 0.17]} />
      <Rising picture="flame" color="#FF7A1E" count={16} from={0.36} size={[0.16, 0.26]} speed={[0.5, 1]} />
    </node>
  </Effect>
)
