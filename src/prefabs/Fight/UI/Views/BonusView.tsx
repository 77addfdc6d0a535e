import { Widget } from '#engine'
import { BonusView } from '#fight/ui/offers/BonusView'
import FuXing from '#prefabs/Fight/Guest/FuXing'
import { Heading, VideoButton } from '#prefabs/kit'
import { Actor } from '#prefabs/kit/Actor'
import { Lanterns, Rays } from '#prefabs/kit/Offer'
import Dim from '../Parts/Dim'
import RelicCard from '../Parts/RelicCard'

export default (
  <node name="BonusView" w={750} h={1334}>
    <Widget left={0} right={0} top={0} bottom={0} />
    <BonusView />
    <node from={Dim} />
    <Rays y={47} />
    <Lanterns y={600} text="福星驾到" />
    <Actor
      y={61}
      of={FuXing}
      size={201}
      unarmed
      pose={{ 'ArmL.rotX': -6, 'ArmL.rotZ': 43, 'ArmR.rotX': -6, 'ArmR.rotZ': -43 }}
    />
    <sprite y={51} w={150} h={150} frame="Textures/UI/icon/cloud" />
    <node name="Relics" y={-15}>
      <node from={RelicCard} />
    </node>
    {[-103, 103].map(x => (
      <sprite x={x} y={181} w={42} h={42} frame="Textures/Fight/UI/Sign/hand" />
    ))}
    <VideoButton name="AllButton" y={-325} w={360} h={116} size={54} id="bonus_all_relic" />
    <Heading y={-431} size={32} text="或者挑一件，免费带走" />
  </node>
)
