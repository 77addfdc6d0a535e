import type { NodeAttrs } from '#engine/jsx-runtime'
import { MultiStateNode } from '#framework/display/MultiStateNode'

/** A picture for each grade; its `MultiStateNode` chooses one. */
export const Graded = ({ frames, children, ...sprite }: NodeAttrs & { frames: string[]; slice?: number }) => (
  <sprite frame={frames[0]} {...sprite}>
    <MultiStateNode stateFrames={frames} state={0} />
    {children}
  </sprite>
)
