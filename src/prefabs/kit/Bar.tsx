import { at, ProgressBar, Sprite } from '#engine'
import type { NodeAttrs } from '#engine/jsx-runtime'
import { Heading } from './Text'

interface Look {
  value?: number // 0 to 1
  colour?: 'green' | 'blue' | 'gold' | 'red' | 'grey'
  text?: string // shows "Label" on the bar
}

/** Progress, 24 to 34 high; thinner ones, as over heads, have a thinner line. The moving part is "Bar". */
export function Bar({ value = 0, colour = 'green', text, w = 170, h = 30, children, ...place }: NodeAttrs & Look) {
  const thin = h < 22
  const line = thin ? 3 : 4
  const kind = thin ? '_thin' : ''
  const inside = { x: line - w / 2, anchorX: 0, w: w - 2 * line, h: h - 2 * line, slice: thin ? 5 : 12 }
  return (
    <sprite w={w} h={h} frame={`Textures/UI/bar/track${kind}`} slice={thin ? 7 : 14} {...place}>
      <ProgressBar bar={at('Bar', Sprite)} value={value} />
      <sprite name="Bar" {...inside} frame={`Textures/UI/bar/${colour}${kind}`} />
      {text !== undefined && <Heading name="Label" size={Math.round(h * 0.72)} text={text} />}
      {children}
    </sprite>
  )
}
