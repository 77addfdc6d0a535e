import DaQiao from '#prefabs/Fight/Entity/@bd_daqiao/DaQiao'
import { Popup } from '#prefabs/kit'
import { Actor } from '#prefabs/kit/Actor'
import { Chore } from '#prefabs/kit/Chore'
import { Stage } from '#prefabs/kit/Stage'
import { Subscribe } from '#profile/Subscribe'

const W = 636
const H = 574
const down = (y: number) => H / 2 - y

const rings = { 'ArmL.rotZ': 96, 'ArmL.rotX': -24, 'Head.rotZ': -5 }

export default (
  <Popup
    name="Subscribe"
    titleId="subs_title"
    view={<Subscribe />}
    hintId="common_click_close"
    w={W}
    h={H}
    plate={{ w: 376, h: 92, tassels: false }}
  >
    <Stage y={down(142)} w={572} h={208} frame="Textures/Home/Stage/profile">
      <sprite x={184} y={-82} w={130} h={34} frame="Textures/UI/shine/shadow" />
      <Actor of={DaQiao} x={184} y={-84} size={100} yaw={-20} unarmed pose={rings} />
      <sprite x={60} y={-16} angle={-12} w={112} h={112} frame="Textures/Home/Menu/subscribe" />
      <sprite x={-120} y={-10} w={120} h={120} frame="Textures/Home/Item/gem_2" />
    </Stage>
    <Chore y={down(322)} name="Reminders" icon="hourglass" id="subs_content" button="subs_sub" />
    <Chore y={down(464)} name="Ranking" icon="rank" id="subs_content_rank" button="subs_sub" />
  </Popup>
)
