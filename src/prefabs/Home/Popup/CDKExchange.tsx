import { EditBox } from '#engine'
import { Button, Popup, Well } from '#prefabs/kit'
import { CDKExchange } from '#profile/CDKExchange'

const W = 600
const H = 350

export default (
  <Popup
    name="CDKExchange"
    titleId="code_title"
    view={<CDKExchange />}
    w={W}
    h={H}
    y={150}
    plate={{ w: 300, h: 92, tassels: false }}
  >
    <sprite x={-218} y={56} w={76} h={76} frame="Textures/Home/Menu/code" />
    <Well x={40} y={54} w={436} h={84} />
    <label name="EditBox" x={40} y={54} w={390} h={60} size={34} color="#3A2238" overflow="clamp">
      <EditBox />
    </label>
    <node name="Buttons" y={-74}>
      <Button name="Cancel" meaning="paper" x={-138} w={250} h={104} size={42} id="dlg_btn_cancel" />
      <Button name="Confirm" x={138} w={250} h={104} size={46} id="code_confirm" />
    </node>
  </Popup>
)
