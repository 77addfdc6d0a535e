import { Still } from '#fight/effects/Still'
import { crack, Dust, Effect, Stones, wave } from '#prefabs/kit/Effect'

/** His halberd breaks the ground. */
export default (
  <Effect name="LvBuSkill01" turned pieces={[crack(0.95, '#E8452F', '#6E1530'), wave(1.15, '#E8452F', 0.45)]}>
    <node name="Around">
      <Still />
      <Stones color="#8A5A6E" />
      <Dust color="#F3D2C0" from={0.3} size={[0.12, 0.2]} speed={[0.5, 0.9]} />
    </node>
  </Effect>
)
