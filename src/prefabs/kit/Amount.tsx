import { at } from '#engine'
import type { NodeAttrs } from '#engine/jsx-runtime'
import { IconText } from './IconText'
import { Pill } from './Panel'
import { Heading } from './Text'

interface Look {
  icon: string
  text: string
  size?: number
  color?: string
}

/** How much there is of something, on a dark pill: "Icon" and "Label" stay in its middle. */
export const Amount = ({
  icon,
  text,
  w = 150,
  h = 44,
  size = h * 0.6,
  color = '#FFF4DE',
  ...place
}: NodeAttrs & Look) => (
  <Pill w={w} h={h} {...place}>
    <IconText icon={at('Icon')} label={at('Label')} room={w - 24} />
    <sprite name="Icon" w={size * 1.4} h={size * 1.4} frame={icon} />
    <Heading name="Label" on="bare" size={Math.round(size)} color={color} text={text} />
  </Pill>
)

/** What the player owns, at the edge of a screen: the icon stands out on the left. */
export const Counter = ({ icon, text, w = 168, h = 50, size = 29, color, children, ...place }: NodeAttrs & Look) => (
  <Pill w={w} h={h} {...place}>
    <sprite name="Icon" x={12 - w / 2 + h * 0.2} w={h * 1.1} h={h * 1.1} frame={icon} />
    <Heading name="Label" x={h * 0.3} size={size} color={color ?? '#FFFFFF'} text={text} />
    {children}
  </Pill>
)
