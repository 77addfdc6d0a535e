import type { NodeAttrs } from '#engine/jsx-runtime'
import { Heading, type Words } from './Text'

/** A number at the upper right corner of something: red to look at, green for what can be upgraded. */
export const Badge = ({ text = '', w = 34, children, ...place }: NodeAttrs & { text?: string }) => (
  <sprite w={w} h={34} frame="Textures/UI/badge/red" slice={19} {...place}>
    <Heading name="Label" on="bare" size={22} text={text} />
    {children}
  </sprite>
)

/** One or two short words beside something: 新, VIP. */
export const Tag = ({
  colour = 'red',
  w = 62,
  h = 40,
  text,
  id,
  children,
  ...place
}: NodeAttrs & Words & { colour?: 'red' | 'violet' }) => (
  <sprite w={w} h={h} frame={`Textures/UI/pill/${colour}`} slice={25} {...place}>
    <Heading
      name="Label"
      on={colour === 'red' ? 'lacquer' : 'violet'}
      size={Math.round(h * 0.56)}
      text={text}
      id={id}
    />
    {children}
  </sprite>
)

/** What a hero costs, over the upper left corner of his card. */
export const Cost = ({ children, ...place }: NodeAttrs) => (
  <sprite w={54} h={58} frame="Textures/UI/icon/cost" {...place}>
    <Heading name="Label" on="blue" y={-5} size={25} text="" />
    {children}
  </sprite>
)
