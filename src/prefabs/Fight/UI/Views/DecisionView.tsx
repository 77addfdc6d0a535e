import { element, Widget } from '#engine'
import { DecisionView } from '#fight/ui/offers/DecisionView'
import { LocalizeRichText } from '#framework/i18n/LocalizeRichText'
import HuShang from '#prefabs/Fight/Guest/HuShang'
import { Button, Pill, TitlePlate } from '#prefabs/kit'
import { Actor } from '#prefabs/kit/Actor'
import { Band } from '#prefabs/kit/Offer'
import Dim from '../Parts/Dim'
import RelicCard from '../Parts/RelicCard'

const Words = element(LocalizeRichText)

export default (
  <node name="DecisionView" w={750} h={1334}>
    <Widget left={0} right={0} top={0} bottom={0} />
    <DecisionView />
    <node from={Dim} />
    <Band unfolds y={19} ground="violet" sun={[-185, -12, 156]} halo="#FFB52E" />
    <TitlePlate y={339} w={400} h={92} size={50} text="狐狸的买卖" />
    <node name="Left">
      <node name="Container">
        <sprite x={-185} y={-249} w={260} h={60} frame="Textures/UI/shine/shadow" />
        <Actor x={-185} y={-263} of={HuShang} size={285} yaw={18} />
      </node>
    </node>
    <node name="Right">
      <node name="Container">
        <node from={RelicCard} x={175} y={-3} scale={1.18} />
        <Pill y={-341} w={560} h={56}>
          <sprite x={-236} w={40} h={40} frame="Textures/Fight/UI/Sign/broken_heart" />
        </Pill>
        <Words name="RichText" x={16} y={-341} size={30} color="#FFF4DE" />
        <Button name="GiveUp" meaning="paper" x={-170} y={-449} w={220} h={108} size={42} text="不换" />
        <Button name="Confirm" x={120} y={-449} w={320} h={108} size={52} text="成交" />
      </node>
    </node>
  </node>
)
