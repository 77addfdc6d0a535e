import type { NodeAttrs } from '#engine/jsx-runtime'
import { MultiStateNode } from '#framework/display/MultiStateNode'
import { Badge, Cell } from '#prefabs/kit'

const beds = [0, 1, 2].map(state => `Textures/Home/PassTrack/bed_${state}`)

/** What is to be done about a reward. */
export type Reward = 'locked' | 'video' | 'ready' | 'got' | 'later'

interface Look {
  paid?: boolean
  state: Reward
  grade: number
  icon: string
  amount: string
}

/** A reward of the challenge pass, 232 × 214. */
export const JinquanCell = ({ paid, state, grade, icon, amount, ...place }: NodeAttrs & Look) => {
  const bed = paid ? (state === 'locked' ? 0 : 1) : state === 'ready' ? 1 : 2
  return (
    <node name="JinquanCell" w={232} h={214} {...place}>
      <sprite name="Bg" w={232} h={214} frame={beds[bed]} slice={44}>
        <MultiStateNode stateFrames={beds} state={bed} />
      </sprite>
      <node name="Reward" y={5} opacity={state === 'got' ? 120 : 255}>
        <Cell w={172} grade={grade} icon={`Textures/Home/${icon}`} amount={amount} />
      </node>
      <sprite
        name="Video"
        active={state === 'video'}
        y={-86}
        w={124}
        h={64}
        frame="Textures/UI/button/violet_small"
        slice={22}
      >
        <sprite w={50} h={50} y={3} frame="Textures/UI/icon/film" />
      </sprite>
      <sprite name="Lock" active={state === 'locked'} x={84} y={74} w={74} h={74} frame="Textures/UI/icon/lock" />
      <sprite name="Tick" active={state === 'got'} x={84} y={74} w={72} h={72} frame="Textures/UI/badge/check" />
      <Badge name="RedPoint" active={state === 'ready'} x={100} y={92} scale={1.3} text="1" />
    </node>
  )
}

export default <JinquanCell state="later" grade={0} icon="Item/gem_0" amount="20" />
