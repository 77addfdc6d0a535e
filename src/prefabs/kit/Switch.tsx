import { Toggle } from '#engine'
import type { NodeAttrs } from '#engine/jsx-runtime'

// A toggle shows its node's child "On" while it is on.

/** On or off, 92 × 46. */
export const Switch = ({ on = false, ...place }: NodeAttrs & { on?: boolean }) => (
  <sprite w={92} h={46} frame="Textures/UI/toggle/off" {...place}>
    <Toggle on={on} />
    <sprite name="On" w={92} h={46} active={on} frame="Textures/UI/toggle/on" />
  </sprite>
)

/** A box for a tick, as before an agreement. */
export const CheckBox = ({ on = false, ...place }: NodeAttrs & { on?: boolean }) => (
  <sprite w={46} h={46} frame="Textures/UI/toggle/box" {...place}>
    <Toggle on={on} />
    <sprite name="On" w={46} h={46} active={on} frame="Textures/UI/toggle/tick" />
  </sprite>
)
