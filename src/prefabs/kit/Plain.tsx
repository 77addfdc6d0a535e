// For screens that only developers see: flat, dense, easy to read.
import { Button, EditBox, Toggle } from '#engine'
import type { NodeAttrs } from '#engine/jsx-runtime'
import { Body, surfaces, type TextPart } from './Text'

const H = 58
const flat = { frame: 'Textures/UI/panel/shade', slice: 18 }
type Words = NodeAttrs & { text: string }

export const PlainText = ({ size = 25, color = '#FFF4DE', ...rest }: TextPart) => (
  <Body size={size} color={color} overflow={rest.w ? 'shrink' : 'none'} {...rest} />
)

/** Where code tints it while what it stands for is on, it is white. */
export const PlainButton = ({
  text,
  color = '#F8E6C2',
  w = 92,
  h = H,
  children,
  ...place
}: Words & { color?: string }) => (
  <sprite w={w} h={h} {...flat} color={color} {...place}>
    <Button zoom={0.94} />
    <PlainText name="Label" w={w - 14} h={34} color={surfaces.ink} text={text} />
    {children}
  </sprite>
)

/** All of it takes the tap, and it is green while it is on. */
export const PlainToggle = ({ text, on = false, w = 224, h = H, ...place }: Words & { on?: boolean }) => (
  <node w={w} h={h} {...place}>
    <sprite name="Toggle" w={w} h={h} {...flat} color="#55457A">
      <Toggle on={on} />
      <sprite name="On" active={on} w={w} h={h} {...flat} color="#168C7A" />
    </sprite>
    <PlainText name="Label" w={w - 18} h={34} text={text} />
  </node>
)

export const PlainField = ({
  text = '',
  hint = '',
  w = 170,
  h = H,
  ...place
}: NodeAttrs & { text?: string; hint?: string }) => (
  <sprite w={w} h={h} {...flat} color="#1E1230" {...place}>
    <EditBox text={text} hint={hint} />
    <label w={w - 24} h={36} size={23} color="#FFE9A0" alignX="left" overflow="clamp" />
  </sprite>
)
