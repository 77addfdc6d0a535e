import { element, Widget } from '#engine'
import { BoxSelectionView } from '#fight/ui/treasure/BoxSelectionView'
import { LocalizeRichText } from '#framework/i18n/LocalizeRichText'
import RewardCell from '#prefabs/Home/Part/RewardCell'
import { Button, Heading, Pill, TitlePlate, VideoButton } from '#prefabs/kit'
import { Cabinet, Purse } from '#prefabs/kit/Cabinet'
import { Rays, Seal } from '#prefabs/kit/Offer'
import Dim from '../Parts/Dim'

const Words = element(LocalizeRichText)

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
    <Cabinet y={-57} />
    <node name="Bottom" y={-453}>
      <Purse />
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
      <Button name="Refuse" meaning="paper" y={-110} w={240} h={72} size={30} text="不要了" />
      <Button name="Close" w={320} h={108} size={50} text="满载而归" />
    </node>
  </node>
)
