import { NewbieAchieve } from '#activities/NewbieAchieve'
import { Block } from '#engine'
import XuShu from '#prefabs/Fight/Entity/@bd_xushu/XuShu'
import RewardCell from '#prefabs/Home/Part/RewardCell'
import { Button, Heading, Popup, VideoButton } from '#prefabs/kit'
import { Actor } from '#prefabs/kit/Actor'
import { GoalBar } from '#prefabs/kit/GoalBar'
import { Rays } from '#prefabs/kit/Offer'
import { Stage } from '#prefabs/kit/Stage'

const W = 636
const H = 692

/** The fan points at what there is to win. */
const shows = { 'ArmL.rotZ': 74, 'ArmL.rotX': -18, 'Head.rotZ': -5 }

export default (
  <Popup
    name="NewbieAchieve"
    view={<NewbieAchieve />}
    titleId="xrcj_title"
    hint="点击空白处关闭"
    w={W}
    h={H}
    plate={{ w: 376, h: 96, tassels: false }}
  >
    <Block />
    <Stage name="Stage" y={H / 2 - 182} w={572} h={300} frame="Textures/Home/Stage/school">
      <sprite x={-172} y={-112} w={170} h={44} frame="Textures/UI/shine/shadow" />
      <Actor of={XuShu} x={-172} y={-116} size={146} yaw={22} pose={shows} />
      <Rays x={96} r={150} color="#FFF3B0" alpha={230} />
      <node from={RewardCell} x={96} scale={148 / 115} />
    </Stage>
    <Heading name="Desc" y={-32} size={38} on="bare" color="#5A2A3A" />
    <GoalBar y={-94} w={520} h={40} />
    <node name="Buttons" y={-224}>
      <Button name="Get" active={false} x={-148} w={276} h={112} size={46} id="xrcj_get" />
      <VideoButton name="GetMulti" active={false} x={148} w={276} h={112} size={42} id="xrcj_get_multi" />
      <Button name="Confirm" active={false} meaning="jade" w={320} h={112} size={46} id="xrcj_confirm" />
    </node>
  </Popup>
)
