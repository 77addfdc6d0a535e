import { Achievement } from '#activities/Achievement'
import { AchievementRow } from '#activities/AchievementRow'
import { at, Block, Layout, Mask } from '#engine'
import { VirtualList } from '#framework/lists/VirtualList'
import HuangYueying from '#prefabs/Fight/Entity/@bd_huangyueying/HuangYueying'
import ZhangFei from '#prefabs/Fight/Entity/@bd_zhangfei/ZhangFei'
import ZhuGeLiang from '#prefabs/Fight/Entity/@bd_zhugeliang/ZhuGeLiang'
import RewardCell from '#prefabs/Home/Part/RewardCell'
import { Body, Button, Heading, Popup, Row } from '#prefabs/kit'
import { Actor, cheers } from '#prefabs/kit/Actor'
import { GoalBar } from '#prefabs/kit/GoalBar'
import { Seal } from '#prefabs/kit/Offer'
import { Stage } from '#prefabs/kit/Stage'

const W = 696
const H = 1052
const LIST = { w: 640, h: 734 }
const RIGHT = { x: 212, y: 3 }
const BUTTON = { ...RIGHT, w: 172, h: 80 }

const Item = () => (
  <Row name="Item" w={632} h={114}>
    <AchievementRow />
    <node from={RewardCell} x={-256} y={3} scale={88 / 115} />
    <Heading name="Name" x={-196} y={26} anchorX={0} size={28} on="bare" color="#5A2A3A" />
    <GoalBar x={-58} y={-17} w={276} h={32} />
    <Body name="Lock" {...RIGHT} size={22} lineHeight={32} color="#A0715A" id="achieve_lock" />
    <Button name="GoTo" meaning="jade" {...BUTTON} id="achieve_goto" />
    <Button name="Get" {...BUTTON} id="achieve_get" />
    <Seal name="Got" {...RIGHT} text="已领" size={32} />
  </Row>
)

export default (
  <Popup
    name="Achievement"
    view={<Achievement />}
    titleId="achieve_title"
    hint="点击空白处关闭"
    w={W}
    h={H}
    y={18}
    plate={{ w: 300, h: 96 }}
  >
    <Block />
    <Stage y={H / 2 - 148} w={632} h={232} frame="Textures/Home/Stage/honour">
      {[-150, 0, 150].map(x => (
        <sprite x={x} y={-80} w={120} h={32} frame="Textures/UI/shine/shadow" />
      ))}
      <sprite x={-256} y={-52} w={92} h={92} frame="Textures/Home/Menu/settle" />
      <sprite x={256} y={-52} w={92} h={92} frame="Textures/Home/Menu/achievement" />
      <Actor of={ZhangFei} x={-150} y={-84} size={94} yaw={16} unarmed clip={cheers} />
      <Actor of={HuangYueying} x={150} y={-84} size={94} yaw={-16} unarmed clip={cheers} />
      <Actor of={ZhuGeLiang} y={-94} size={102} unarmed clip={cheers} />
    </Stage>
    <scroll name="List" y={-H / 2 + 46 + LIST.h / 2} {...LIST} content={at('view/content')} vertical>
      <VirtualList />
      <node name="view" {...LIST}>
        <Mask />
        <node name="content" {...LIST}>
          <Layout type="column" gapY={10} padTop={4} />
          <Item />
        </node>
      </node>
    </scroll>
  </Popup>
)
