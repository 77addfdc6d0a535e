import ZhangFei from '#prefabs/Fight/Entity/@bd_zhangfei/ZhangFei'
import { Posed } from '#prefabs/kit/Posed'

export default (
  <node name="WarPath">
    <Posed of={ZhangFei} x={0} z={0} yaw={8} size={1.1} />
  </node>
)
