import type { NodeAttrs } from '#engine/jsx-runtime'
import { Heading, type Words } from './Text'

interface Look {
  size?: number
  tail?: number // where it hangs, from the middle
  up?: boolean // towards a speaker above
}

/** What somebody says. */
export const Bubble = ({
  text,
  id,
  w = 360,
  h = 84,
  size = 34,
  tail = 0,
  up,
  children,
  ...place
}: NodeAttrs & Words & Look) => (
  <sprite w={w} h={h} frame="Textures/UI/bubble/box" slice={34} {...place}>
    <sprite
      name="Tail"
      x={tail}
      y={up ? h / 2 + 10 : -h / 2 - 9}
      scaleY={up ? 1 : -1}
      w={48}
      h={36}
      frame={`Textures/UI/bubble/${up ? 'tail' : 'tail_low'}`}
    />
    <Heading
      name="Label"
      on="bare"
      y={4}
      w={w - 44}
      h={h - 16}
      size={size}
      color="#8A2A2A"
      text={text}
      id={id}
      overflow="shrink"
    />
    {children}
  </sprite>
)
