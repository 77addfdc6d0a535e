import { Widget } from '#engine'
import { NewMonsterView } from '#fight/ui/monster/NewMonsterView'
import { ModelSlot } from '#game/ui/ModelSlot'
import { Body, Heading, TitlePlate } from '#prefabs/kit'
import { Band } from '#prefabs/kit/Offer'
import Dim from '../Parts/Dim'

export default (
  <node name="NewMonsterView" w={750} h={1334}>
    <Widget left={0} right={0} top={0} bottom={0} />
    <NewMonsterView />
    <node from={Dim} />
    <node name="Center" y={39}>
      <node name="Bg" y={11}>
        <Band ground="red" h={690} sun={[0, 57, 178]} bright rays={51} />
      </node>
      <sprite name="Shadow" y={-118} w={260} h={60} frame="Textures/UI/shine/shadow" />
      <node name="Model" y={-124}>
        <ModelSlot />
      </node>
      <TitlePlate name="Title" y={368} w={380} h={84} size={44} text="发现新怪物" />
      <Heading name="Name" y={-226} size={84} on="lacquer" />
      <sprite name="DescContainer" y={-334} w={620} h={96} frame="Textures/Fight/UI/Sign/slip" slice={24}>
        <Body name="Desc" y={3} w={580} h={70} size={32} wrap overflow="shrink" />
      </sprite>
    </node>
    <Heading name="Close" y={-385} size={32} id="fight_new_monster_close" />
    <node name="Mask" w={750} h={1334}>
      <Widget left={0} right={0} top={0} bottom={0} />
    </node>
  </node>
)
