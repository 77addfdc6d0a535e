import type { NodeAttrs } from '#engine/jsx-runtime'
import { MultiStateNode } from '#framework/display/MultiStateNode'
import { Bar } from './Bar'

const frames = ['gold', 'green'].map(colour => `Textures/UI/bar/${colour}`)

/** How far a goal has come: gold on the way, green when it is reached. */
export const GoalBar = (place: NodeAttrs) => (
  <node from={<Bar name="ProgressBar" text="" {...place} />}>
    <sprite name="Bar">
      <MultiStateNode stateFrames={frames} />
    </sprite>
  </node>
)
