import { Widget } from '#engine'
import { MazeKeyBox } from '#modes/maze/MazeKeyBox'
import HuangYueying from '#prefabs/Fight/Entity/@bd_huangyueying/HuangYueying'
import ZhuBaJie from '#prefabs/Fight/Entity/@bd_zhubajie/ZhuBaJie'
import RewardCell from '#prefabs/Home/Part/RewardCell'
import { Button, Dim, Heading, TitlePlate, VideoButton } from '#prefabs/kit'
import { Actor } from '#prefabs/kit/Actor'
import { Cabinet, Purse } from '#prefabs/kit/Cabinet'
import { Rays, Seal } from '#prefabs/kit/Offer'

const TOP = 262 // the cabinet's upper edge

/** On the cabinet's edge, in front of it. */
const Hands = ({ x, frame }: { x: number; frame: string }) => (
  <node x={x} y={TOP + 2}>
    {[-46, 46].map(x => (
      <sprite x={x} w={46} h={42} frame={`Textures/Fight/UI/Sign/${frame}`} />
    ))}
  </node>
)

export default (
  <node name="MazeKeyBox" w={750} h={1334}>
    <Widget left={0} right={0} top={0} bottom={0} />
    <MazeKeyBox />
    <Dim />
    <Rays y={417} r={440} alpha={150} />
    <Actor
      of={ZhuBaJie}
      x={-232}
      y={TOP - 92}
      size={150}
      yaw={26}
      unarmed
      face={{ brows: 'calm' }}
      pose={{ 'Head.rotZ': -6 }}
    />
    <Actor of={HuangYueying} x={232} y={TOP - 92} size={150} yaw={-26} unarmed back={[]} pose={{ 'Head.rotZ': 6 }} />
    <TitlePlate y={575} w={400} h={92} size={52} text="云海宝藏" />
    <node name="Top" y={418}>
      <node from={RewardCell} scale={164 / 115} />
      <Seal x={-74} y={64} angle={12} size={32} letters={2} id="mg_box_final" />
    </node>
    <Cabinet y={-57} />
    <Hands x={-232} frame="hand" />
    <Hands x={232} frame="hand" />
    {[-1, 1].map(side => (
      <sprite x={side * 318} y={-362} scaleX={side} w={170} h={170} frame="Textures/UI/icon/cloud" />
    ))}
    <node name="Bottom" y={-470}>
      <Purse />
      <Heading name="UsedKey" active={false} x={150} size={44} on="gold" color="#FFE27A" id="mg_box_sub_key" />
      <VideoButton name="Video" y={4} w={340} h={108} size={50} id="mg_box_ad_add_key" />
      <Button name="Refuse" meaning="paper" y={-102} w={200} h={68} size={30} id="mg_box_refuse" />
    </node>
    <node name="Close" w={750} h={1334} active={false}>
      <Widget left={0} right={0} top={0} bottom={0} />
      <Heading y={-470} size={34} id="mg_box_click_close" />
    </node>
  </node>
)
