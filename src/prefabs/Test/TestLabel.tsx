import { TestLabel } from '#debug/tools/timings'
import { Layout } from '#engine'
import { PlainButton, PlainText } from '#prefabs/kit/Plain'

export default (
  <node name="TestLabel" w={750} h={1334}>
    <TestLabel />
    <PlainButton name="Button" x={-230} y={400} w={210} text="有文字编号" />
    <PlainButton name="Button1" y={400} w={210} text="没有编号" />
    <PlainButton name="GC" x={230} y={400} w={210} text="GC" />
    <PlainText name="Label" y={320} w={700} h={34} text="" />
    <node name="Layout" y={280} w={700} anchorY={1}>
      <Layout type="column" gapY={4} resize="node" />
    </node>
  </node>
)
