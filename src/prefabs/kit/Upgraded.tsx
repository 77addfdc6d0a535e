import { Block, Widget } from '#engine'
import type { NodeAttrs } from '#engine/jsx-runtime'
import { ModelSlot } from '#game/ui/ModelSlot'
import Festive from '#prefabs/Home/Part/Festive'
import { Button } from './Button'
import { BelowNotch } from './Clear'
import { AttrRows } from './Gain'
import { Band } from './Offer'
import { TitlePlate } from './Panel'
import { Dim } from './Popup'
import { Heading } from './Text'

const FEET = -125

interface Look {
  view: NodeAttrs['children'] // the class that fills it
  ground: 'red' | 'jade'
}

/** Somebody on a band of paper, with his new level and attributes below. Children lie behind the buttons. */
export const Upgraded = ({ name, view, ground, children }: NodeAttrs & Look) => (
  <node name={name} w={750} h={1334}>
    <Widget left={0} right={0} top={0} bottom={0} />
    {view}
    <Block />
    <Dim name="Cover" share={0.86} />
    <node name="Effect">
      <node from={Festive} y={140} />
    </node>
    <Band y={130} h={620} ground={ground} sun={[0, 40, 216]} bright rays={60} />
    <sprite y={FEET + 8} w={300} h={76} frame="Textures/UI/shine/shadow" />
    <node name="Model" y={FEET}>
      <ModelSlot />
    </node>
    <TitlePlate y={448} w={400} h={104} />
    <Heading name="Name" y={452} size={58} on="lacquer" />
    <node name="Level" y={-196}>
      <Heading name="Label" size={96} on="gold" color="#FFE14A" id="card_up_level" />
    </node>
    <sprite name="Board" y={-408} w={470} h={296} frame="Textures/Fight/UI/Settle/board" slice={32} />
    <AttrRows y={-404} />
    <node name="LevelUp">
      <node name="From" y={-10} />
      <node name="To" y={210} />
      <sprite name="Sprite" active={false} w={180} h={180} frame="Textures/UI/icon/up">
        <Heading y={-96} size={64} on="gold" text="升级！" />
      </sprite>
    </node>
    {children}
    <Heading name="CloseTips" y={-596} size={34} id="common_click_continue" />
    <Button name="Skip" meaning="paper" x={281} w={140} h={64} size={30} text="跳过">
      <BelowNotch by={40} />
    </Button>
    <node name="Close" w={750} h={1334}>
      <Widget left={0} right={0} top={0} bottom={0} />
    </node>
  </node>
)
