import HuShang from '#prefabs/Fight/Guest/HuShang'
import RewardCell from '#prefabs/Home/Part/RewardCell'
import { Button, Popup } from '#prefabs/kit'
import { Actor } from '#prefabs/kit/Actor'
import { Rays } from '#prefabs/kit/Offer'
import { Stage } from '#prefabs/kit/Stage'
import { BuyConfirm } from '#shop/BuyConfirm'

const W = 636
const H = 536
const BUTTON = { w: 276, h: 112 }

/** Points at the goods. */
const offers = { 'ArmL.rotZ': 66, 'ArmL.rotX': -24, 'Head.rotZ': -4 }

export default (
  <Popup
    name="BuyConfirm"
    titleId="buy_confirm_title"
    view={<BuyConfirm />}
    w={W}
    h={H}
    plate={{ w: 340, h: 92, tassels: false }}
  >
    <Stage name="Scene" y={H / 2 - 182} w={572} h={300} frame="Textures/Home/Stage/school">
      <sprite x={-160} y={-112} w={190} h={46} frame="Textures/UI/shine/shadow" />
      <Actor of={HuShang} x={-160} y={-116} size={140} yaw={20} pose={offers} />
      <Rays x={96} r={165} color="#FFF3B0" alpha={230} />
      <node from={RewardCell} x={96} scale={168 / 115} />
    </Stage>
    <node name="Buttons" y={-166}>
      <Button name="Cancel" meaning="paper" x={-148} {...BUTTON} size={44} id="buy_confirm_cancel" />
      <Button name="Buy" x={148} {...BUTTON} size={52} icon="Textures/UI/price/gem" text="" />
    </node>
  </Popup>
)
