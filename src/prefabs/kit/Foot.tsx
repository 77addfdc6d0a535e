import { Widget } from '#engine'
import type { NodeAttrs } from '#engine/jsx-runtime'

const faces = { red: '#B8302D', violet: '#5B35A0' } // as in the picture

/** A lacquered bar at the lower edge of a full-screen page: it carries the way back and the page's main action. */
export const Foot = ({ colour = 'red', h = 140, children, ...place }: NodeAttrs & { colour?: 'red' | 'violet' }) => (
  <sprite name="Foot" h={h} frame={`Textures/UI/title/foot_${colour}`} {...place}>
    <Widget left={0} right={0} bottom={0} />
    <sprite y={-h / 2 - 99} h={200} frame="Textures/UI/panel/white" color={faces[colour]}>
      <Widget left={0} right={0} />
    </sprite>
    {children}
  </sprite>
)
