import { JunshiUpgradeNotice } from '#advisor/JunshiUpgradeNotice'
import { at, Layout, Mask, Widget } from '#engine'
import { VirtualList } from '#framework/lists/VirtualList'
import ZhuGeLiang from '#prefabs/Fight/Entity/@bd_zhugeliang/ZhuGeLiang'
import Festive from '#prefabs/Home/Part/Festive'
import RewardCell from '#prefabs/Home/Part/RewardCell'
import { Button, Dim, Heading, TitlePlate, VideoButton } from '#prefabs/kit'
import { Actor, cheers } from '#prefabs/kit/Actor'
import { Band } from '#prefabs/kit/Offer'

const FEET = 6
const cape = [{ kind: 'cape', color: '#E8452F', trim: '#FFC53A' }] as const
const LIST = { w: 640, h: 160 }

export default (
  <node name="JunshiUpgradeNotice" w={750} h={1334}>
    <Widget left={0} right={0} top={0} bottom={0} />
    <JunshiUpgradeNotice />
    <Dim name="Cover" share={0.86} />
    <node name="Content" w={750} h={1334}>
      <node from={Festive} y={180} />
      <Band y={190} h={560} ground="red" sun={[0, 20, 190]} bright rays={60} />
      <sprite y={FEET + 6} w={230} h={56} frame="Textures/UI/shine/shadow" />
      <Actor of={ZhuGeLiang} y={FEET} size={208} back={[...cape]} unarmed clip={cheers} />
      <TitlePlate y={478} w={440} h={104} size={60} id="jssj_title" />
      {[-234, 234].map(x => (
        <sprite x={x} y={476} w={110} h={110} frame="Textures/UI/icon/cloud" />
      ))}
      <node name="Level" y={-86}>
        <sprite w={160} h={168} frame="Textures/UI/home/level" />
        <Heading name="Label" y={3} size={72} on="gold" />
      </node>
      <scroll name="List" y={-262} {...LIST} content={at('view/content')} horizontal>
        <VirtualList hCenterify vCenterify />
        <node name="view" {...LIST}>
          <Mask />
          <node name="content" {...LIST}>
            <Layout type="row" gapX={46} padLeft={12} padRight={12} />
            <node from={RewardCell} scale={1.2} />
          </node>
        </node>
      </scroll>
      <node name="Buttons" y={-450}>
        <Button name="Get" meaning="paper" x={-176} w={280} h={112} size={46} id="jssj_get" />
        <VideoButton name="GetDouble" x={146} w={340} h={112} size={46} id="jssj_get_double" />
      </node>
    </node>
  </node>
)
