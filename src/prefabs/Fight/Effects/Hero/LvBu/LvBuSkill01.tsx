import { Still } from '#fight/effects/Still'
import { crack, Dust, Effect, Strewn, wave } from '#prefabs/kit/Effect'

/** His halberd breaks the ground. */
export default (
  <Effect name="LvBuSkill01" turned pieces={[crack(0.95, '#E8452F', '#6E1530'), wave(1.15, '#E8452F', 0.45)]}>
    <node name="Around">
      <Still />
      <Strewn picture="stone" color="#8A5A6E" count={10} up={35} speed={[1, 1.8]} falls={0.4} size={[0.07, 0.13]} />
      <Dust color="#F3D2C0" from={0.3} size={[0.12, 0.2]} speed={[0.5, 0.9]} />
    </node>
  </Effect>
)
