import type { NodeAttrs } from '#engine/jsx-runtime'
import { CostButton, VideoButton } from './Button'

const BUTTON = { w: 276, h: 112 }

/** Two ways to get more: "Ad", with what is left for today above it, and "Diamond". */
export const TopUp = ({ y, children }: NodeAttrs) => [
  <VideoButton name="Ad" x={-148} y={y} {...BUTTON} size={48} id="lack_popup_free">
    {children}
  </VideoButton>,
  <CostButton
    name="Diamond"
    x={148}
    y={y}
    {...BUTTON}
    size={42}
    id="lack_popup_top_up"
    cost=""
    currency="Textures/UI/price/gem"
  />,
]
