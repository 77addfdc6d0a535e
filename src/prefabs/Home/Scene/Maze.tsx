import HuangYueying from '#prefabs/Fight/Entity/@bd_huangyueying/HuangYueying'
import { Chest } from '#prefabs/kit/Chest'
import { Posed } from '#prefabs/kit/Posed'

export default (
  <node name="Maze">
    <Posed of={HuangYueying} x={-0.34} z={0} yaw={14} size={1} />
    <Chest x={0.72} z={0.1} size={0.46} rotX={0} open />
  </node>
)
