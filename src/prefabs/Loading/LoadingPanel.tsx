import { LoadingPanel } from '#app/LoadingPanel'
import { Widget } from '#engine'
import { Bar, Body, Button, Heading } from '#prefabs/kit'

export default (
  <node name="LoadingPanel" w={750} h={1334}>
    <Widget left={0} right={0} top={0} bottom={0} />
    <LoadingPanel />
    <node name="FloatMiddle" w={750} h={1334}>
      <node name="Hint" y={-589}>
        <Body name="Label" size={22} color="#ffffff" />
      </node>
      <node name="DynamicHint" y={-589}>
        <Body name="Label" size={22} color="#ffffff" />
      </node>
      <Body name="Desc" y={-637} size={18} color="#D6F0DC" text="抵制不良游戏" />
      <Bar name="ProgressBar" y={-525} w={600} h={52} colour="gold">
        <Heading name="Label" x={253} size={31} />
      </Bar>
      <Button name="Start" y={-500} w={320} h={110} id="loading_start" active={false} />
    </node>
    <node name="CADPA" />
    <node name="Logo">
      <sprite name="Sprite" />
    </node>
    <Heading name="Version" size={18} />
    <node name="Alert" y={-440} active={false}>
      <Heading name="Label" size={26} />
    </node>
  </node>
)
