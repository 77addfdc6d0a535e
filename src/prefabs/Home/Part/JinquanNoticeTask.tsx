import { MultiStateNode } from '#framework/display/MultiStateNode'
import { JinquanNoticeTask } from '#modes/pass/JinquanNoticeTask'
import { Body, Heading } from '#prefabs/kit'

const bars = ['Textures/UI/bar/green', 'Textures/UI/bar/gold']

/** How far a task of the challenge pass has just come. */
export default (
  <sprite name="JinquanNoticeTask" w={700} h={104} frame="Textures/UI/panel/row" slice={24}>
    <JinquanNoticeTask />
    <sprite name="Highlight" w={706} h={108} frame="Textures/UI/panel/row_own" slice={26} />
    <sprite x={-294} y={3} w={82} h={82} frame="Textures/UI/cell/plain_small" slice={20} />
    <sprite name="Image" x={-294} y={5} w={60} h={60} />
    <Body name="Desc" x={-238} y={24} w={330} h={36} anchorX={0} size={27} alignX="left" overflow="shrink" />
    <sprite name="Work" x={-68} y={-19} w={340} h={32} frame="Textures/UI/bar/track" slice={14}>
      <sprite name="Bar" x={-166} anchorX={0} w={332} h={24} slice={12}>
        <MultiStateNode stateFrames={bars} state={0} />
      </sprite>
      <Heading name="Label" size={23} />
      <Heading name="Gain" x={180} anchorX={0} size={28} color="#9BF06A" outlineColor="#1E6B3A" shadowColor="#1E6B3A" />
    </sprite>
    <sprite x={218} y={4} w={64} h={64} frame="Textures/Home/Item/medal" />
    <Heading name="Count" x={250} y={1} anchorX={0} size={34} on="gold" />
    <sprite name="Tick" x={326} y={36} w={54} h={54} frame="Textures/UI/badge/check" />
  </sprite>
)
