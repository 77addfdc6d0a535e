import { Widget } from '#engine'
import { RelicView } from '#fight/ui/relics/RelicView'
import { VideoButton } from '#prefabs/kit'
import { Beam, Rays } from '#prefabs/kit/Offer'
import Dim from '../Parts/Dim'
import RelicCard from '../Parts/RelicCard'

/** Three scrolls hang from a beam. */
export default (
  <node name="RelicView" w={750} h={1334}>
    <Widget left={0} right={0} top={0} bottom={0} />
    <RelicView />
    <node from={Dim} />
    <Rays y={7} />
    <Beam y={335} text="选一件法宝" size={56} />
    <node name="Relics" y={7}>
      <node from={RelicCard}>
        <sprite name="Cord" y={258} w={130} h={104} frame="Textures/Fight/UI/Scroll/cord" />
      </node>
    </node>
    <VideoButton name="Refresh" y={-319} w={240} h={84} size={36} text="换一批" />
  </node>
)
