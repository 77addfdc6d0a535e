import { at, Block, Layout, Mask, Widget } from '#engine'
import { Layouter } from '#framework/lists/Layouter'
import RewardCell from '#prefabs/Home/Part/RewardCell'
import { Body, Button, Dim, FitRow, Heading, TitlePlate, Well } from '#prefabs/kit'
import { MailPanel } from '#profile/MailPanel'

const PAGE = { w: 580, h: 700 }
const TEXT = { w: 500, h: 262 }
export default (
  <node name="MailPanel" w={750} h={1334}>
    <Widget left={0} right={0} top={0} bottom={0} />
    <MailPanel />
    <Dim name="Cover" />
    <node name="Content" w={660} h={820} y={10}>
      <Block />
      <sprite y={60} {...PAGE} frame="Textures/Home/Letter/paper" slice={30} />
      <TitlePlate name="Title" y={410} w={300} h={92} tassels id="mail_title">
        <Block />
      </TitlePlate>
      <scroll name="Text" y={188} {...TEXT} content={at('view/Desc')} vertical>
        <node name="view" {...TEXT}>
          <Mask />
          <Body
            name="Desc"
            y={TEXT.h / 2}
            anchorY={1}
            w={TEXT.w}
            h={200}
            size={28}
            lineHeight={46}
            alignX="left"
            wrap
          />
        </node>
      </scroll>
      <node name="Rewards" y={-22}>
        <Well w={520} h={134} />
        <node name="List" w={500} h={124}>
          <Layouter />
          <Layout type="row" gapX={14} resize="node" />
          <FitRow room={500} />
          <node from={RewardCell} scale={108 / 115} />
        </node>
      </node>
      <sprite y={-250} w={660} h={300} frame="Textures/Home/Letter/front" />
      <Button name="Get" y={-310} w={320} h={112} id="guaji_get" />
      <Button name="Confirm" active={false} meaning="jade" y={-310} w={320} h={112} id="mail_confirm" />
    </node>
    <Heading name="CloseHint" y={-444} size={26} color="#E6DCF2" id="common_click_close" />
  </node>
)
