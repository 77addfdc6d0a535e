import SunWuKong from '#prefabs/Fight/Entity/@bd_sunwukong/SunWuKong'
import { Body, Popup } from '#prefabs/kit'
import { Actor } from '#prefabs/kit/Actor'
import { Chore } from '#prefabs/kit/Chore'
import { Stage } from '#prefabs/kit/Stage'
import { AddMiniProgram } from '#profile/AddMiniProgram'

const W = 636
const H = 630
const down = (y: number) => H / 2 - y

const points = { 'ArmR.rotZ': -84, 'ArmR.rotX': -24, 'Head.rotZ': 5 }

export default (
  <Popup
    name="AddMiniProgram"
    titleId="mini_reward_title"
    view={<AddMiniProgram />}
    hintId="common_click_close"
    w={W}
    h={H}
    plate={{ w: 376, h: 92, tassels: false }}
  >
    <Stage y={down(142)} w={572} h={208} frame="Textures/Home/Stage/profile">
      <Actor of={SunWuKong} x={186} y={-84} size={88} yaw={-20} unarmed pose={points} />
      <sprite x={44} y={-6} angle={-8} w={124} h={124} frame="Textures/Home/Menu/desktop" />
      <sprite x={-130} y={-10} w={120} h={120} frame="Textures/Home/Item/gem_2" />
    </Stage>
    <Body name="Desc" y={down(276)} size={28} id="mini_reward_desc" />
    <Chore y={down(378)} name="Mini" icon="club" id="mini_addto_mini" button="mini_reward_howto" />
    <Chore y={down(520)} name="Desktop" icon="desktop" id="mini_addto_desktop" button="mini_reward_howto" />
  </Popup>
)
