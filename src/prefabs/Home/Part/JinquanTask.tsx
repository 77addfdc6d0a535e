import { MultiStateNode } from '#framework/display/MultiStateNode'
import { ADIcon } from '#game/parts/ADIcon'
import { AdReadyRender } from '#game/parts/AdReadyRender'
import { JinquanTask } from '#modes/pass/JinquanTask'
import { Bar, Body, Heading, Tag } from '#prefabs/kit'

const grounds = ['Textures/Home/PassTrack/task_next', 'Textures/UI/panel/row']
const SIZE = { w: 714, h: 108 }

/** A task of the challenge pass. */
export default (
  <node name="JinquanTask" {...SIZE}>
    <JinquanTask />
    <sprite name="Bg" {...SIZE} slice={24}>
      <MultiStateNode stateFrames={grounds} state={1} />
    </sprite>
    <sprite x={-300} y={3} w={84} h={84} frame="Textures/UI/cell/plain_small" slice={20} />
    <sprite name="Image" x={-300} y={5} w={62} h={62} />
    <Heading name="Question" x={-300} y={5} size={52} text="?" />
    <Body name="Desc" x={-242} y={24} w={380} h={36} anchorX={0} size={27} alignX="left" overflow="shrink" />
    <node name="Work" x={-72} y={-21}>
      <Bar name="ProgressBar" w={340} h={30} text="" />
      <Body name="Lock" x={-170} anchorX={0} size={23} color="#9A7A66" />
    </node>
    <sprite x={170} y={4} w={66} h={66} frame="Textures/Home/Item/medal" />
    <Heading name="Count" x={202} y={1} anchorX={0} size={34} on="gold" />
    <sprite name="Go" x={316} y={3} w={40} h={40} frame="Textures/UI/icon/back" scaleX={-1} />
    <sprite name="Exclusive" x={306} y={3} w={84} h={78} frame="Textures/UI/button/violet_middle" slice={30}>
      <AdReadyRender />
      <sprite name="Icon" y={14} w={42} h={42} frame="Textures/UI/icon/film">
        <ADIcon customAdIcon="Textures/UI/icon/film" />
      </sprite>
      <Heading name="Label" y={-16} on="violet" size={22} id="jq_task_exclusive" />
    </sprite>
    <Tag name="New" x={-334} y={42} w={52} h={34} id="jq_task_new" />
  </node>
)
