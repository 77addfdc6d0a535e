import KuLouWang from '#prefabs/Fight/Entity/@bd_kulouwang/KuLouWang'
import { Posed } from '#prefabs/kit/Posed'

export default (
  <node name="DemonKing">
    <Posed of={KuLouWang} x={0} z={0} yaw={6} size={0.86} />
  </node>
)
