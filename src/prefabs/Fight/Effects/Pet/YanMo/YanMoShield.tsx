import { Particles } from '#engine'
import HuangYueyingShield from '#prefabs/Fight/Effects/Hero/HuangYueYing/HuangYueyingShield'

/** The same bubble, of fire. */
export default (
  <node from={HuangYueyingShield} name="YanMoShield">
    <node name="Particle">
      <Particles color="#FF8C33" />
    </node>
  </node>
)
