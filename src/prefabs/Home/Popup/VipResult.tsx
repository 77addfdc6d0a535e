import { Animation, Widget } from '#engine'
import type { NodeAttrs } from '#engine/jsx-runtime'
import Festive from '#prefabs/Home/Part/Festive'
import { Dim, Heading, TitlePlate } from '#prefabs/kit'
import { Band } from '#prefabs/kit/Offer'
import { VipResult } from '#shop/VipResult'

/** The old badge comes first, then the arrow, then the new badge. */
const appear = {
  length: 0.5,
  tracks: {
    'Level.scale': [
      [0, 0],
      [0.1, 1.55],
      [0.15, 1.4],
    ],
    'Arrow.scale': [
      [0, 0],
      [0.15, 0],
      [0.25, 1],
    ],
    'NextLevel.scale': [
      [0, 0],
      [0.25, 0],
      [0.42, 2.35],
      [0.5, 2.1],
    ],
  },
}

const Level = ({ reached, ...place }: NodeAttrs & { reached?: boolean }) => (
  <node {...place}>
    <sprite w={116} h={120} frame={`Textures/Home/Vip/badge_${reached ? 1 : 0}`} />
    <Heading name="Label" y={4} size={42} on="violet" />
  </node>
)

/** From one level to the next. */
export default (
  <node name="VipResult" w={750} h={1334}>
    <Widget left={0} right={0} top={0} bottom={0} />
    <VipResult />
    <Dim name="Cover" share={0.86} />
    <node name="Content">
      <Animation defaultClip="appear" clips={{ appear }} />
      <node name="Effect" active={false}>
        <node from={Festive} y={60} />
      </node>
      <Band y={60} h={380} ground="violet" sun={[178, 0, 140]} halo="#FFD35A" bright rays={70} />
      <Level name="Level" x={-206} y={60} scale={1.4} />
      <sprite name="Arrow" x={-28} y={60} w={120} h={95} frame="Textures/Fight/UI/Sign/arrow" />
      <Level name="NextLevel" x={178} y={60} scale={2.1} reached />
      <TitlePlate y={262} w={440} h={108} colour="violet" id="vip_result_title" />
      <Heading name="CloseTips" y={-210} size={34} id="common_click_continue" />
    </node>
  </node>
)
