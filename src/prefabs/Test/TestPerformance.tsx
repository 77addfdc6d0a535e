import { TestPerformance } from '#debug/tools/timings'
import { PlainButton, PlainText } from '#prefabs/kit/Plain'

export default (
  <node name="TestPerformance" w={750} h={1334}>
    <TestPerformance />
    <PlainButton name="Load" x={-230} y={400} w={210} text="加载" />
    <PlainButton name="Unload" y={400} w={210} text="清空" />
    <PlainButton name="Show" x={230} y={400} w={210} text="显示" />
    <PlainText name="Label" y={320} w={700} h={34} text="" />
    <PlainText name="Label1" y={270} w={700} h={34} text="" />
  </node>
)
