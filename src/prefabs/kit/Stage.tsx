import type { NodeAttrs } from '#engine/jsx-runtime'

/** A picture with round corners, set into a popup's paper. What stands in it may rise above its line. */
export const Stage = ({ w = 572, h = 300, frame = '', children, ...place }: NodeAttrs & { frame?: string }) => (
  <node w={w} h={h} {...place}>
    <sprite w={w} h={h} frame={frame} />
    <sprite w={w} h={h} frame="Textures/UI/panel/window" slice={28} />
    {children}
  </node>
)
