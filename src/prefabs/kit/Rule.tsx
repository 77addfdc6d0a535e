import type { NodeAttrs } from '#engine/jsx-runtime'
import { Heading, type Words } from './Text'

const RULE = 'Textures/Fight/UI/Settle/rule'

/** A heading on paper between two gilt lines. */
export const Rule = ({
  text,
  id,
  size = 32,
  room = 217,
  ...place
}: NodeAttrs & Words & { size?: number; room?: number }) => (
  <node {...place}>
    <sprite x={-room} w={230} h={16} frame={RULE} />
    <Heading name="Label" on="bare" size={size} color="#8A2A2A" text={text} id={id} />
    <sprite x={room} scaleX={-1} w={230} h={16} frame={RULE} />
  </node>
)
