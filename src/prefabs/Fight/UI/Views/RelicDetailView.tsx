import { Widget } from '#engine'
import { Heading } from '#prefabs/kit'
import { Rays } from '#prefabs/kit/Offer'
import Dim from '../Parts/Dim'
import RelicCard from '../Parts/RelicCard'

/** A relic on its scroll, over the pause popup. */
export default (
  <node name="RelicDetailView" w={750} h={1334}>
    <Widget left={0} right={0} top={0} bottom={0} />
    <node from={Dim} name="Mask" />
    <Rays r={420} />
    <node from={RelicCard} />
    <Heading y={-275} size={26} color="#E6DCF2" id="common_click_close" />
  </node>
)
