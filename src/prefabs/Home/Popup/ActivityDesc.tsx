import { ActivityDesc } from '#activities/ActivityDesc'
import { at, Block, Layout, Mask, Widget } from '#engine'
import XuShu from '#prefabs/Fight/Entity/@bd_xushu/XuShu'
import { Body, Dim, Heading, Panel, TitlePlate } from '#prefabs/kit'
import { Actor } from '#prefabs/kit/Actor'

const W = 620
const H = 330
const TEXT = { w: 526, h: 182 }

/** The scholar looks over the board and explains. */
export default (
  <node name="ActivityDesc" w={750} h={1334}>
    <Widget left={0} right={0} top={0} bottom={0} />
    <ActivityDesc />
    <Dim name="Cover" />
    <node name="Content" w={W} h={H}>
      <Block />
      <Actor of={XuShu} x={200} y={H / 2 - 86} size={150} yaw={-14} unarmed pose={{ 'Head.rotZ': 4 }} />
      <Panel w={W} h={H} />
      {[136, 266].map(x => (
        <sprite x={x} y={H / 2 + 2} w={46} h={46} frame="Textures/Fight/UI/Sign/hand" />
      ))}
      <TitlePlate name="Title" x={-90} y={H / 2} w={350} h={88} size={46} tassels text="">
        <Block />
      </TitlePlate>
      <scroll name="ScrollView" y={-30} {...TEXT} content={at('view/content')} vertical>
        <node name="view" {...TEXT}>
          <Mask />
          <node name="content" y={TEXT.h / 2} anchorY={1} {...TEXT}>
            <Layout type="column" resize="node" />
            <Body name="Desc" w={TEXT.w} size={30} lineHeight={50} alignX="left" wrap />
          </node>
        </node>
      </scroll>
    </node>
    <Heading name="CloseHint" y={-H / 2 - 44} size={26} color="#E6DCF2" id="common_click_close" />
  </node>
)
