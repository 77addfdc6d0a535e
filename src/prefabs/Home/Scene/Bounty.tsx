import SunWuKong from '#prefabs/Fight/Entity/@bd_sunwukong/SunWuKong'
import { Posed } from '#prefabs/kit/Posed'

export default (
  <node name="Bounty">
    <Posed of={SunWuKong} x={0} z={0} yaw={8} size={1.05} />
  </node>
)
