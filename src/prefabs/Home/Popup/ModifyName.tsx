import { EditBox } from '#engine'
import { Button, CostButton, Popup, Well } from '#prefabs/kit'
import { ModifyName } from '#profile/ModifyName'

const W = 600
const H = 350

export default (
  <Popup
    name="ModifyName"
    titleId="rename_title"
    view={<ModifyName />}
    w={W}
    h={H}
    plate={{ w: 300, h: 92, tassels: false }}
  >
    <Well y={54} w={520} h={84} />
    <label name="EditBox" y={54} w={490} h={60} size={33} color="#3A2238" overflow="clamp">
      <EditBox max={14} />
    </label>
    <node name="Buttons" y={-74}>
      <Button name="Cancel" meaning="paper" x={-138} w={250} h={104} size={42} id="dlg_btn_cancel" />
      <CostButton name="Confirm" x={138} w={250} h={104} id="rename_title" cost="" currency="Textures/UI/price/gem" />
    </node>
  </Popup>
)
