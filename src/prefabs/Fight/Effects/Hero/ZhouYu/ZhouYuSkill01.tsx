import { Still } from '#fight/effects/Still'
import { Effect, light, Rising, wave } from '#prefabs/kit/Effect'

/** Fire shoots up out of the ground. */
export default (
  <Effect
    name="ZhouYuSkill01"
    turned
    pieces={[wave(1, '#FF7A1E', 0.4, { fill: 0.35 }), light(0.7, 1.3, ['#FFB52E', '#E8452F'], 0.45)]}
  >
    <node name="Around">
      <Still />
      <Rising picture="flame" color="#FF7A1E" count={12} from={0.3} size={[0.22, 0.36]} speed={[0.8, 1.6]} />
    </node>
  </Effect>
)
