import { Widget } from '#engine'
import { MultiStateNode } from '#framework/display/MultiStateNode'
import { UnlockSystem } from '#home/events/UnlockSystem'
import DaQiao from '#prefabs/Fight/Entity/@bd_daqiao/DaQiao'
import ZhuBaJie from '#prefabs/Fight/Entity/@bd_zhubajie/ZhuBaJie'
import Festive from '#prefabs/Home/Part/Festive'
import { Dim, Heading, TitlePlate } from '#prefabs/kit'
import { Actor, cheers } from '#prefabs/kit/Actor'
import { Band } from '#prefabs/kit/Offer'

const Y = 60
const icons = Array.from({ length: 9 }, (_, i) => `Textures/Home/Unlock/${i}`)

export default (
  <node name="UnlockSystem" w={750} h={1334}>
    <Widget left={0} right={0} top={0} bottom={0} />
    <UnlockSystem />
    <Dim name="Cover" share={0.86} />
    <node name="Content">
      <node from={Festive} y={Y} />
      <Band y={Y} h={460} ground="jade" sun={[0, 16, 170]} bright rays={60} unfolds />
      {[-246, 246].map(x => (
        <sprite x={x} y={Y - 196} w={190} h={48} frame="Textures/UI/shine/shadow" />
      ))}
      <Actor of={ZhuBaJie} x={-246} y={Y - 198} size={132} yaw={24} unarmed clip={cheers} />
      <Actor of={DaQiao} x={246} y={Y - 198} size={132} yaw={-24} unarmed clip={cheers} />
      <sprite name="Icon" y={Y + 18} w={240} h={240} frame={icons[4]}>
        <MultiStateNode stateFrames={icons} state={4} />
      </sprite>
      <TitlePlate y={Y + 262} w={440} h={104} size={56} id="xtjs_title" />
      <TitlePlate y={Y - 226} w={420} h={92} colour="jade" />
      <Heading name="Name" y={Y - 221} size={54} on="jade" id="xtjs_name_maze" />
    </node>
    <Heading name="CloseTips" y={-290} size={34} id="common_click_continue" />
  </node>
)
