import { MultiStateNode } from '#framework/display/MultiStateNode'
import { ADIcon } from '#game/parts/ADIcon'
import { AdReadyRender } from '#game/parts/AdReadyRender'
import { JinquanCell } from '#modes/pass/JinquanCell'
import RedPoint from './RedPoint'
import RewardCell from './RewardCell'

const beds = [0, 1, 2].map(state => `Textures/Home/PassTrack/bed_${state}`)

/** A reward of the challenge pass. */
export default (
  <node name="JinquanCell" w={232} h={214}>
    <JinquanCell />
    <sprite name="Bg" w={232} h={214} slice={44}>
      <MultiStateNode stateFrames={beds} state={2} />
    </sprite>
    <node name="Reward" y={5} scale={1.5}>
      <node from={RewardCell} />
    </node>
    {/* below the reward's name */}
    <sprite name="Video" active={false} y={-101} w={110} h={54} frame="Textures/UI/button/violet_small" slice={22}>
      <AdReadyRender />
      <sprite name="Icon" w={42} h={42} y={3} frame="Textures/UI/icon/film">
        <ADIcon customAdIcon="Textures/UI/icon/film" />
      </sprite>
    </sprite>
    <sprite name="Lock" active={false} x={84} y={74} w={74} h={74} frame="Textures/UI/icon/lock" />
    <sprite name="Tick" active={false} x={84} y={74} w={72} h={72} frame="Textures/UI/badge/check" />
    <node from={RedPoint} x={100} y={92} scale={1.3} />
  </node>
)
