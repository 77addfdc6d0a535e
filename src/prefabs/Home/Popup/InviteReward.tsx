import { InviteReward } from '#activities/InviteReward'
import { at, Block, Layout, Mask } from '#engine'
import { VirtualList } from '#framework/lists/VirtualList'
import HuangYueying from '#prefabs/Fight/Entity/@bd_huangyueying/HuangYueying'
import ZhuGeLiang from '#prefabs/Fight/Entity/@bd_zhugeliang/ZhuGeLiang'
import XiongMao from '#prefabs/Fight/Guest/XiongMao'
import RewardCell from '#prefabs/Home/Part/RewardCell'
import { Body, Button, Heading, Popup, Row } from '#prefabs/kit'
import { Actor, cheers } from '#prefabs/kit/Actor'
import { Seal } from '#prefabs/kit/Offer'
import { Stage } from '#prefabs/kit/Stage'

const W = 676
const H = 940
const LIST = { w: 620, h: 484 }
const RIGHT = { x: 216, y: 3 }
const BUTTON = { ...RIGHT, w: 150, h: 80 }

const Tier = () => (
  <Row name="Item" w={612} h={114}>
    <node from={RewardCell} x={-246} y={3} scale={88 / 115} />
    <Heading name="Title" x={-184} y={3} anchorX={0} size={29} on="bare" color="#5A2A3A" id="yqhl_invite_n" />
    <Button name="Invite" meaning="jade" {...BUTTON} id="yqhl_invite" />
    <Button name="Get" {...BUTTON} id="yqhl_get" />
    <Seal name="Got" drops {...RIGHT} text="已领" size={32} />
  </Row>
)

const waves = { 'ArmR.rotZ': -118, 'ArmR.rotX': -20, 'Head.rotZ': 5 }

export default (
  <Popup
    name="InviteReward"
    view={<InviteReward />}
    titleId="yqhl_title"
    hint="点击空白处关闭"
    w={W}
    h={H}
    y={14}
    plate={{ w: 376, h: 96, tassels: false }}
  >
    <Block />
    <Stage y={H / 2 - 172} w={612} h={280} frame="Textures/Home/Stage/honour">
      {[-170, 20, 190].map(x => (
        <sprite x={x} y={-98} w={150} h={38} frame="Textures/UI/shine/shadow" />
      ))}
      <Actor of={ZhuGeLiang} x={-170} y={-104} size={122} yaw={22} unarmed pose={waves} />
      <Actor of={HuangYueying} x={20} y={-104} size={112} yaw={-14} unarmed clip={cheers} />
      <Actor of={XiongMao} x={190} y={-104} size={112} yaw={-22} clip={cheers} />
    </Stage>
    <Body name="Desc" y={H / 2 - 352} size={29} id="yqhl_desc_wx" />
    <scroll name="List" y={-H / 2 + 50 + LIST.h / 2} {...LIST} content={at('view/content')} vertical>
      <VirtualList />
      <node name="view" {...LIST}>
        <Mask />
        <node name="content" {...LIST}>
          <Layout type="column" gapY={8} padTop={2} />
          <Tier />
        </node>
      </node>
    </scroll>
  </Popup>
)
