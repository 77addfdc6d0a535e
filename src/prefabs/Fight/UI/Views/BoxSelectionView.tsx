import { Animation, element, Layout, Widget } from '#engine'
import { BoxSelectionItem } from '#fight/ui/treasure/BoxSelectionItem'
import { BoxSelectionView } from '#fight/ui/treasure/BoxSelectionView'
import { LocalizeRichText } from '#framework/i18n/LocalizeRichText'
import { Layouter } from '#framework/lists/Layouter'
import RewardCell from '#prefabs/Home/Part/RewardCell'
import { Button, Heading, Pill, TitlePlate, VideoButton } from '#prefabs/kit'
import { Rays, Seal } from '#prefabs/kit/Offer'
import Dim from '../Parts/Dim'

const BOX = 'Textures/Fight/UI/Box'
const Words = element(LocalizeRichText)

const opens = {
  length: 0.35,
  tracks: {
    'Lid.scaleY': [
      [0, 0.2],
      [0.2, 1.15],
      [0.35, 1],
    ],
  },
}

/** A niche of the cabinet, 200 × 196. */
const Chest = () => (
  <node name="Box" w={200} h={196}>
    <BoxSelectionItem />
    <sprite w={200} h={196} frame={`${BOX}/niche`} />
    <node name="Container">
      <sprite name="Close" y={-8} w={164} h={151} frame={`${BOX}/closed`} />
      <node name="Open">
        <Animation defaultClip="opens" clips={{ opens }} />
        <sprite w={200} h={196} frame={`${BOX}/niche_lit`} />
        <sprite name="Lid" y={-68} anchorY={0} w={168} h={155} frame={`${BOX}/back`} />
      </node>
      <node from={RewardCell} y={34} scale={0.87} />
      <sprite name="Front" y={-8} w={168} h={155} frame={`${BOX}/front`} />
    </node>
  </node>
)

export default (
  <node name="BoxSelectionView" w={750} h={1334}>
    <Widget left={0} right={0} top={0} bottom={0} />
    <BoxSelectionView />
    <node from={Dim} />
    <Rays y={417} r={420} alpha={150} />
    <TitlePlate y={575} w={400} h={92} size={52} text="钥匙宝藏" />
    <node name="Top">
      <node from={RewardCell} y={432} scale={1.3} />
      <Seal x={-73} y={489} angle={12} size={32} text="大奖" />
      <Pill y={313} w={500} h={50} />
      <Words name="VipDesc" y={313} size={24} color="#FFF4DE" shrinkWidth={470} />
    </node>
    <node name="Center" y={-57}>
      <sprite w={652} h={640} frame={`${BOX}/cabinet`} slice={40} />
      <node name="Layout" y={3} w={624}>
        <Layout type="grid" limit="columns" count={3} gapX={12} gapY={14} resize="node" />
        <Layouter />
        <Chest />
      </node>
    </node>
    <node name="Bottom" y={-453}>
      <node name="Keys">
        <sprite w={440} h={92} frame={`${BOX}/purse`} slice={45} />
        <Heading x={-112} y={2} size={34} on="bare" color="#FFF4DE" text="剩余钥匙" />
        <node name="Keys" x={86}>
          <Layout type="row" gapX={6} resize="node" />
          <Layouter />
          <sprite name="Key" w={68} h={68} frame="Textures/Fight/UI/Elements/box_key" />
        </node>
        <Heading y={-94} size={32} text="点一个宝箱打开" />
      </node>
      <node name="UsedKey" x={88}>
        <sprite name="Container" w={68} h={68} frame="Textures/Fight/UI/Elements/box_key" opacity={0} />
      </node>
      <node from={<VideoButton name="Video" w={300} h={108} iconSize={60} />}>
        <sprite name="Icon" x={-78} />
        <node name="Layout" y={5}>
          <Heading name="Label" on="violet" size={56} />
          <sprite x={78} w={64} h={64} frame="Textures/Fight/UI/Elements/box_key" />
        </node>
      </node>
      <Button name="Refuse" meaning="paper" y={-110} w={200} h={68} size={30} text="不要了" />
      <Button name="Close" w={320} h={108} size={50} text="满载而归" />
    </node>
  </node>
)
