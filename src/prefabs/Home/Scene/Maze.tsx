import HuangYueying from '#prefabs/Fight/Entity/@bd_huangyueying/HuangYueying'
import { Posed } from '#prefabs/kit/Posed'

export default (
  <node name="Maze">
    <Posed of={HuangYueying} x={0} z={0} yaw={14} size={1} />
  </node>
)
