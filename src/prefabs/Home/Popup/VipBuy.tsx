import { Widget } from '#engine'
import CaiShen from '#prefabs/Fight/Guest/CaiShen'
import { Button, Dim, Heading, TitlePlate } from '#prefabs/kit'
import { Actor, cheers } from '#prefabs/kit/Actor'
import { Chest } from '#prefabs/kit/Chest'
import { Band } from '#prefabs/kit/Offer'
import { VipBuy } from '#shop/VipBuy'

/** The god of wealth lifts whoever pays to the top. */
export default (
  <node name="VipBuy" w={750} h={1334}>
    <Widget left={0} right={0} top={0} bottom={0} />
    <VipBuy />
    <Dim name="Cover" />
    <node name="Content">
      <node name="Banner">
        <Band y={70} h={560} ground="violet" sun={[0, 20, 170]} halo="#FFD35A" bright rays={70} />
        <Chest x={-238} y={-128} size={82} open rotY={18} />
        <Chest x={238} y={-128} size={82} open rotY={-18} />
        <sprite y={-96} w={230} h={56} frame="Textures/UI/shine/shadow" />
        <Actor of={CaiShen} y={-102} size={190} clip={cheers} />
        <sprite name="Level" y={-176} w={190} h={196} frame="Textures/Home/Vip/badge_1">
          <Heading name="Label" y={6} size={72} on="violet" />
        </sprite>
        <TitlePlate name="Title" y={356} w={440} h={104} colour="violet" id="vip_buy" />
        <Button name="Button" y={-348} w={360} h={116} size={54} text="" />
      </node>
    </node>
    <Heading name="CloseHint" y={-452} size={26} color="#E6DCF2" id="common_click_close" />
  </node>
)
