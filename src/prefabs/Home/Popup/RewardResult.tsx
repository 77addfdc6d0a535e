import { at, element, Widget } from '#engine'
import { LocalizeRichText } from '#framework/i18n/LocalizeRichText'
import { KvWidget } from '#framework/layout/KvWidget'
import { CloseNoticeText } from '#game/parts/CloseNoticeText'
import { RewardResult } from '#game/views/RewardResult'
import Festive from '#prefabs/Home/Part/Festive'
import { Dim, Heading, TitlePlate, VideoButton } from '#prefabs/kit'
import { RewardGrid } from '#prefabs/kit/RewardGrid'

const BAND = 410 // two rows of rewards, and the upper edge of a third
const BELOW_MIDDLE = 180 // where it ends, on screens of all shapes
const Rich = element(LocalizeRichText)

/** A band of red lacquer across the screen, with gilt lines at its edges. */
const Band = () => (
  <node name="Band" y={47} h={BAND}>
    <Widget left={0} right={0} />
    {[
      [BAND + 8, '#3A2238'],
      [BAND, '#C7372F'],
      [BAND - 26, '#FFD778'],
      [BAND - 34, '#C7372F'],
      [BAND - 54, '#A3222B'],
    ].map(([h, color]) => (
      <sprite h={Number(h)} frame="Textures/UI/panel/white" color={`${color}`}>
        <Widget left={0} right={0} />
      </sprite>
    ))}
  </node>
)

export default (
  <node name="RewardResult" w={750} h={1334}>
    <Widget left={0} right={0} top={0} bottom={0} />
    <RewardResult />
    <Dim name="Cover" />
    <node from={Festive} y={47} />
    <node name="Content" w={750} h={1334}>
      <Widget left={0} right={0} top={0} bottom={0} />
      <Band />
      <TitlePlate y={296} w={440} h={108} id="reward_title" />
      {[-1, 1].map(side => (
        <sprite x={side * 234} y={296} w={110} h={110} frame="Textures/UI/icon/cloud" />
      ))}
      <RewardGrid y={47} h={BAND - 50} />
      <node name="Bottom" w={750} h={487} anchorY={0}>
        <KvWidget left={0} right={0} top={0} topPercent={0.5} topFixed={BELOW_MIDDLE} bottom={0} />
        <node name="Close" w={400} h={50}>
          <Widget top={158} />
          <CloseNoticeText labelNode={at('Close')} />
          <Heading name="Close" size={34} id="common_click_continue" />
        </node>
        <node name="Buttons" w={750} h={200}>
          <Widget top={0} />
          <VideoButton name="GetMulti" y={12} w={300} h={104} size={42} iconSize={54} id="reward_multi" />
          <Heading name="Get" y={-92} size={34} id="common_click_continue" />
          <node name="VIP" y={84} w={400} h={40}>
            <Rich name="RichText" size={24} configId="reward_vip" />
          </node>
        </node>
      </node>
    </node>
  </node>
)
