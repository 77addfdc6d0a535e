import ZhuBaJie from '#prefabs/Fight/Entity/@bd_zhubajie/ZhuBaJie'
import { Button, Popup } from '#prefabs/kit'
import { Actor, sits } from '#prefabs/kit/Actor'
import { Chest } from '#prefabs/kit/Chest'
import { Stage } from '#prefabs/kit/Stage'
import { LackGoToShop } from '#shop/LackGoToShop'

const W = 636
const H = 536

export default (
  <Popup
    name="LackGoToShop"
    title="金币不够了"
    view={<LackGoToShop />}
    hint="点击空白处关闭"
    w={W}
    h={H}
    plate={{ w: 376, h: 92, tassels: false }}
  >
    <Stage y={H / 2 - 182} w={572} h={300} frame="Textures/Home/Stage/school">
      <sprite x={-130} y={-96} w={200} h={44} frame="Textures/UI/shine/shadow" />
      <sprite x={110} y={-96} w={280} h={52} frame="Textures/UI/shine/shadow" />
      <Actor of={ZhuBaJie} x={-150} y={-88} size={128} yaw={30} unarmed pose={{ ...sits, 'Head.rotX': 14 }} />
      <node from={<Chest x={112} y={-92} size={92} open />}>
        <mesh name="Treasure" active={false} />
      </node>
    </Stage>
    <Button name="Go" meaning="jade" y={-166} w={360} h={112} size={50} text="去换金币" />
  </Popup>
)
