import { Still } from '#fight/effects/Still'
import { Dust, Effect, track } from '#prefabs/kit/Effect'

/** The staff comes down, and the air before it. */
export default (
  <Effect
    name="SunWuKongAttack"
    turned
    pieces={[
      {
        shape: { make: 'effectFan', color: '#FFC53A', edge: '#E8452F', angle: 90 },
        material: 'flat',
        ground: true,
        size: 1.5,
        moves: { scale: track([0, 0.4], [0.12, 0.95], [0.26, 1.05]), opacity: track([0, 255], [0.14, 230], [0.26, 0]) },
      },
    ]}
  >
    <node name="Around">
      <Still />
      <Dust color="#F3E2C0" count={7} from={0.4} size={[0.1, 0.18]} speed={[0.5, 0.9]} />
    </node>
  </Effect>
)
