import { Cirilibao } from '#activities/Cirilibao'
import { Block, Layout } from '#engine'
import { Layouter } from '#framework/lists/Layouter'
import { ModelSlot } from '#game/ui/ModelSlot'
import RewardCell from '#prefabs/Home/Part/RewardCell'
import { Button, CheckBox, Heading, Pill, Popup } from '#prefabs/kit'

const W = 666
const H = 910
const CELL = 150
const OWN = 115 // of a cell as it is drawn
const BUTTON = { w: 340, h: 116, size: 54 }
/** Distances from the panel's upper edge. */
const down = (y: number) => H / 2 - y

export default (
  <Popup
    name="Cirilibao"
    view={<Cirilibao />}
    titleId="crlb_dlg_title"
    hint="点击空白处关闭"
    w={W}
    h={H}
    y={14}
    plate={{ w: 320, h: 96 }}
  >
    <Block />
    <sprite y={down(234)} w={632} h={430} frame="Textures/UI/stage/purple" />
    <sprite y={down(232)} w={380} h={380} frame="Textures/UI/shine/halo" alpha={150} />
    <sprite x={-226} y={down(364)} w={116} h={116} frame="Textures/Home/Menu/gift" />
    <sprite x={226} y={down(372)} w={100} h={100} frame="Textures/Home/Menu/gift" />
    <node name="Model" y={down(408)}>
      <ModelSlot />
    </node>
    <sprite y={down(398)} w={632} h={100} frame="Textures/UI/stage/purple_front" />
    <node name="Time" y={down(452)}>
      <Pill w={330} h={60} />
      <sprite x={-128} w={46} h={46} frame="Textures/Home/Menu/time" />
      <Heading name="Label" x={22} on="bare" size={29} color="#FFE9B0" id="crlb_dlg_get_tomorrow" />
    </node>
    <node name="Rewards" y={down(586)}>
      <Layout type="row" gapX={202 - CELL} resize="node" />
      <Layouter />
      <node name="Reward" w={CELL}>
        <node from={RewardCell} scale={CELL / OWN}>
          <node name="Amount" active={false} />
        </node>
        <Heading name="Label" y={-104} on="bare" size={28} color="#7A3A2E" id="crlb_dlg_reward_1" />
      </node>
    </node>
    <Button name="Ok" meaning="jade" y={down(790)} {...BUTTON} id="crlb_dlg_btn_ok" />
    <Button name="Get" y={down(790)} {...BUTTON} id="crlb_dlg_btn_get" />
    <node name="Subscribe" active={false} y={down(874)}>
      <CheckBox name="Toggle" x={-116} on />
      <Heading name="Label" x={26} size={30} on="bare" color="#7A3A2E" id="crlb_dlg_sub" />
    </node>
    <node name="NoMiniTouch" w={W} h={H} />
  </Popup>
)
