import GuanYu from '#prefabs/Fight/Entity/@bd_guanyu/GuanYu'
import LvBu from '#prefabs/Fight/Entity/@bd_lvbu/LvBu'
import { Posed } from '#prefabs/kit/Posed'

export default (
  <node name="Arena">
    <Posed of={GuanYu} x={-0.5} z={0.1} yaw={38} size={1} />
    <Posed of={LvBu} x={0.56} z={0} yaw={-38} size={1} />
  </node>
)
