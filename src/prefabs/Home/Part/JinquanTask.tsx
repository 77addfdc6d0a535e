import type { NodeAttrs } from '#engine/jsx-runtime'
import { MultiStateNode } from '#framework/display/MultiStateNode'
import { Bar, Body, Heading, Tag } from '#prefabs/kit'

const grounds = ['Textures/Home/PassTrack/task_next', 'Textures/UI/panel/row']

interface Look {
  image?: string // none: still to come
  text?: string
  done?: number
  of?: number
  medal: number
  fresh?: boolean
  exclusive?: boolean
  closed?: string // why it can't be done yet
}

/** A task of the challenge pass, 714 × 108. */
export const JinquanTask = ({
  image,
  text = '',
  done = 0,
  of = 1,
  medal,
  fresh,
  exclusive,
  closed,
  ...place
}: NodeAttrs & Look) => (
  <sprite name="JinquanTask" w={714} h={108} frame={grounds[image ? 1 : 0]} slice={24} {...place}>
    <MultiStateNode stateFrames={grounds} state={image ? 1 : 0} />
    <sprite x={-300} y={3} w={84} h={84} frame="Textures/UI/cell/plain_small" slice={20}>
      <sprite name="Image" active={!!image} y={2} w={62} h={62} frame={image && `Textures/Home/TzjqTask/${image}`} />
      <Heading name="Question" active={!image} y={2} size={52} text="?" />
    </sprite>
    <Body
      name="Desc"
      active={!!image}
      x={-242}
      y={24}
      w={380}
      h={36}
      anchorX={0}
      size={27}
      alignX="left"
      text={text}
      overflow="shrink"
    />
    <node name="Progress" active={!!image && !closed} x={-72} y={-21}>
      <Bar name="ProgressBar" w={340} h={30} value={done / of} text={`${done}/${of}`} />
    </node>
    <Body name="Lock" active={!!closed} x={-242} y={-20} anchorX={0} size={23} color="#9A7A66" text={closed ?? ''} />
    <sprite name="Medal" x={170} y={4} w={66} h={66} frame="Textures/Home/Item/medal" />
    <Heading name="Count" x={202} y={1} anchorX={0} size={34} on="gold" text={`${medal}`} />
    <sprite
      name="Go"
      active={!!image && !exclusive}
      x={316}
      y={3}
      w={40}
      h={40}
      frame="Textures/UI/icon/back"
      scaleX={-1}
    />
    <sprite
      name="Exclusive"
      active={!!exclusive}
      x={306}
      y={3}
      w={84}
      h={78}
      frame="Textures/UI/button/violet_middle"
      slice={30}
    >
      <sprite name="Video" y={14} w={42} h={42} frame="Textures/UI/icon/film" />
      <Heading name="Label" y={-16} on="violet" size={22} text="专属" />
    </sprite>
    <Tag name="New" active={!!fresh} x={-334} y={42} w={52} h={34} text="新" />
  </sprite>
)

export default <JinquanTask image="1" text="挑战关卡3次" done={1} of={3} medal={10} />
