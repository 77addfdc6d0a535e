import { Widget } from '#engine'
import type { NodeAttrs } from '#engine/jsx-runtime'

/** A lacquered bar at the lower edge of a full-screen page: it carries the way back and the page's main action. */
export const Foot = ({ colour = 'red', h = 140, children, ...place }: NodeAttrs & { colour?: 'red' | 'violet' }) => (
  <sprite name="Foot" h={h} frame={`Textures/UI/title/foot_${colour}`} {...place}>
    <Widget left={0} right={0} bottom={0} />
    {children}
  </sprite>
)
