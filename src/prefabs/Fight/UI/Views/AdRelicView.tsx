import { Widget } from '#engine'
import { AdRelicView } from '#fight/ui/offers/AdRelicView'
import XiongMao from '#prefabs/Fight/Guest/XiongMao'
import { Button, TitlePlate, VideoButton } from '#prefabs/kit'
import { Actor } from '#prefabs/kit/Actor'
import { Band } from '#prefabs/kit/Offer'
import Dim from '../Parts/Dim'
import RelicCard from '../Parts/RelicCard'

export default (
  <node name="AdRelicView" w={750} h={1334}>
    <Widget left={0} right={0} top={0} bottom={0} />
    <AdRelicView />
    <node from={Dim} />
    <Band unfolds y={19} ground="jade" sun={[-185, -12, 156]} />
    <TitlePlate y={339} w={400} h={92} size={50} text="看戏送宝" />
    <node name="Left">
      <node name="Container">
        <sprite x={-185} y={-249} w={260} h={60} frame="Textures/UI/shine/shadow" />
        <Actor x={-185} y={-263} of={XiongMao} size={258} yaw={18} pose={{ 'ArmL.rotX': -43, 'ArmR.rotX': -43 }} />
        <sprite x={-153} y={-156} angle={2} w={228} h={164} frame="Textures/Fight/UI/Sign/play" />
      </node>
    </node>
    <node name="Right">
      <node name="Container">
        <node from={RelicCard} x={175} y={-3} scale={1.18} />
        <VideoButton name="Claim" x={110} y={-387} w={380} h={108} size={48} text="免费领取" />
      </node>
    </node>
    <node name="Bottom">
      <Button name="Back" meaning="paper" x={-200} y={-387} w={200} h={108} size={42} text="返回" />
    </node>
  </node>
)
