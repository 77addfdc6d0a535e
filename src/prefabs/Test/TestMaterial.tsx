import { TestMaterial } from '#debug/tools/timings'
import { PlainButton, PlainText } from '#prefabs/kit/Plain'

export default (
  <node name="TestMaterial" w={750} h={1334}>
    <TestMaterial />
    <PlainButton name="Button" y={400} w={210} text="找武器" />
    <PlainText name="Label" y={320} w={700} h={34} text="" />
  </node>
)
