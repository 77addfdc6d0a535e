import XiongMao from '#prefabs/Fight/Guest/XiongMao'
import { Body, Popup } from '#prefabs/kit'
import { Actor } from '#prefabs/kit/Actor'
import { Stage } from '#prefabs/kit/Stage'
import { Feedback } from '#profile/Feedback'

const W = 636
const H = 560

export default (
  <Popup
    name="Feedback"
    titleId="feedback_title"
    view={<Feedback />}
    hintId="common_click_close"
    w={W}
    h={H}
    plate={{ w: 300, h: 92, tassels: false }}
  >
    <Stage y={H / 2 - 182} w={572} h={300} frame="Textures/Home/Stage/school">
      <sprite x={96} y={-114} w={170} h={44} frame="Textures/UI/shine/shadow" />
      <Actor of={XiongMao} x={96} y={-118} size={150} yaw={-12} pose={{ 'ArmL.rotX': -70, 'ArmR.rotX': -40 }} />
      <sprite x={-120} y={-10} angle={8} w={128} h={128} frame="Textures/Home/Menu/feedback" />
    </Stage>
    <Body y={-136} w={520} h={200} size={30} lineHeight={50} overflow="shrink" wrap id="feedback_desc" />
  </Popup>
)
