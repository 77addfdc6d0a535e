import type { NodeAttrs } from '#engine/jsx-runtime'
import { Heading, type Words } from './Text'

/** A number at the upper right corner of something: red to look at, green for what can be upgraded. */
export const Badge = ({
  colour = 'red',
  text = '',
  w = 34,
  children,
  ...place
}: NodeAttrs & { colour?: 'red' | 'green'; text?: string }) => (
  <sprite w={w} h={34} frame={`Textures/UI/badge/${colour}`} slice={19} {...place}>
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

/** A short message; its width follows nothing, so give one. */
export const ToastPill = ({ text = '', w = 424, ...place }: NodeAttrs & { text?: string }) => (
  <sprite w={w} h={54} frame="Textures/UI/pill/toast" slice={40} {...place}>
    <Heading name="Label" on="bare" size={24} color="#FFF4DE" text={text} />
  </sprite>
)

/** What a hero costs, over the upper left corner of his card. */
export const Cost = ({ text = '', children, ...place }: NodeAttrs & { text?: string }) => (
  <sprite w={54} h={58} frame="Textures/UI/icon/cost" {...place}>
    <Heading name="Label" on="blue" y={-5} size={25} text={text} />
    {children}
  </sprite>
)

/** Stars of which the first `lit` shine; each is a child "Star" with "Lit". */
export const Stars = ({
  count = 4,
  lit = 0,
  size = 22,
  ...place
}: NodeAttrs & { count?: number; lit?: number; size?: number }) => (
  <node w={count * size} h={size} {...place}>
    {Array.from({ length: count }, (_, i) => (
      <sprite name="Star" x={(i - (count - 1) / 2) * size} w={size} h={size} frame="Textures/UI/icon/no_star">
        <sprite name="Lit" active={i < lit} w={size} h={size} frame="Textures/UI/icon/star" />
      </sprite>
    ))}
  </node>
)
