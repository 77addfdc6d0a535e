import { Widget } from '#engine'
import { MazeRelicInfo } from '#modes/maze/MazeRelicInfo'
import RelicCard from '#prefabs/Fight/UI/Parts/RelicCard'
import { Dim, Heading } from '#prefabs/kit'
import { Rays } from '#prefabs/kit/Offer'

/** A relic on its scroll, over the backpack. */
export default (
  <node name="MazeRelicInfo" w={750} h={1334}>
    <Widget left={0} right={0} top={0} bottom={0} />
    <MazeRelicInfo />
    <Dim name="Cover" />
    <node name="Content">
      <Rays r={420} />
      <node from={RelicCard} scale={1.2} />
    </node>
    <Heading name="CloseHint" y={-320} size={26} color="#E6DCF2" text="点击空白处关闭" />
  </node>
)
