import { Widget } from '#engine'
import { ModelSlot } from '#game/ui/ModelSlot'
import { TujianMonsterInfo } from '#home/book/TujianMonsterInfo'
import { Body, Dim, Heading, VideoButton } from '#prefabs/kit'
import { Band } from '#prefabs/kit/Offer'

export default (
  <node name="TujianMonsterInfo" w={750} h={1334}>
    <Widget left={0} right={0} top={0} bottom={0} />
    <TujianMonsterInfo />
    <Dim name="Cover" share={0.86} />
    <node name="Content" y={60}>
      <Band ground="jade" h={660} sun={[0, 60, 186]} bright rays={46} />
      <sprite y={-122} w={260} h={60} frame="Textures/UI/shine/shadow" />
      <node name="Model" y={-124}>
        <ModelSlot />
      </node>
      <Heading name="Name" y={-220} size={76} on="jade" />
      <sprite name="Desc" y={-326} w={620} h={96} frame="Textures/Fight/UI/Sign/slip" slice={24}>
        <Body name="Label" y={3} w={580} h={70} size={30} wrap overflow="shrink" />
      </sprite>
      <VideoButton name="Button" y={-462} w={320} h={112} size={46} id="guaji_get" />
      <node name="Diamond" x={222} y={-456}>
        <sprite w={92} h={92} frame="Textures/Home/Item/gem_0" />
        <Heading name="Label" x={8} y={-34} size={40} />
      </node>
    </node>
    <Heading name="CloseHint" y={-520} size={28} color="#E6DCF2" id="common_click_close" />
  </node>
)
