import type { NodeAttrs } from '#engine/jsx-runtime'
import { MultiStateNode } from '#framework/display/MultiStateNode'
import { Body, Heading } from '#prefabs/kit'

const bars = ['Textures/UI/bar/green', 'Textures/UI/bar/gold']

interface Look {
  image: string
  text: string
  before: number
  now: number
  of: number
  medal: number
}

/** How far a task of the challenge pass has just come, 700 × 104. A finished one turns gold from its middle. */
export const JinquanNoticeTask = ({ image, text, before, now, of, medal, ...place }: NodeAttrs & Look) => {
  const done = now >= of
  return (
    <sprite name="Task" w={700} h={104} frame="Textures/UI/panel/row" slice={24} {...place}>
      <sprite name="Highlight" active={done} w={706} h={108} frame="Textures/UI/panel/row_own" slice={26} />
      <sprite x={-294} y={3} w={82} h={82} frame="Textures/UI/cell/plain_small" slice={20}>
        <sprite name="Image" y={2} w={60} h={60} frame={`Textures/Home/TzjqTask/${image}`} />
      </sprite>
      <Body
        name="Desc"
        x={-238}
        y={24}
        w={330}
        h={36}
        anchorX={0}
        size={27}
        alignX="left"
        text={text}
        overflow="shrink"
      />
      <sprite name="ProgressBar" x={-68} y={-19} w={340} h={32} frame="Textures/UI/bar/track" slice={14}>
        <sprite
          name="Bar"
          x={-166}
          anchorX={0}
          w={332}
          h={24}
          frame={bars[done ? 1 : 0]}
          slice={12}
          fill={Math.min(1, now / of)}
        >
          <MultiStateNode stateFrames={bars} state={done ? 1 : 0} />
        </sprite>
        <Heading name="Label" size={23} text={`${now}/${of}`} />
      </sprite>
      <Heading
        name="Gain"
        x={112}
        y={-19}
        anchorX={0}
        size={28}
        color="#9BF06A"
        outlineColor="#1E6B3A"
        shadowColor="#1E6B3A"
        text={`+${now - before}`}
      />
      <sprite name="Medal" x={218} y={4} w={64} h={64} frame="Textures/Home/Item/medal" />
      <Heading name="Count" x={250} y={1} anchorX={0} size={34} on="gold" text={`${medal}`} />
      <sprite name="Tick" active={done} x={326} y={36} w={54} h={54} frame="Textures/UI/badge/check" />
    </sprite>
  )
}

export default <JinquanNoticeTask image="1" text="挑战关卡3次" before={0} now={1} of={3} medal={10} />
