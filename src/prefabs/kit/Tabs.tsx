import { at } from '#engine'
import type { NodeAttrs } from '#engine/jsx-runtime'
import { MultiStateNode } from '#framework/display/MultiStateNode'
import { Heading, type Words } from './Text'

interface Look {
  on?: boolean
}

/** A tab on the dark bar below a page's stage: the chosen one is gold, the others are bare words. */
export const PageTab = ({
  on,
  text,
  id,
  w = 226,
  h = 62,
  color = '#E8A79A',
  children,
  ...place
}: NodeAttrs & Words & Look & { color?: string }) => (
  <node w={w} h={h} {...place}>
    <MultiStateNode isNode stateNodes={[at('Off'), at('On')]} state={on ? 1 : 0} />
    <node name="Off" w={w} h={h} active={!on}>
      <Heading name="Label" on="bare" size={34} color={color} text={text} id={id} />
    </node>
    <sprite name="On" w={w} h={h} active={!!on} frame="Textures/UI/tab/chosen" slice={28}>
      <Heading name="Label" on="gold" y={4} size={36} text={text} id={id} />
    </sprite>
    {children}
  </node>
)

/** The bar behind such tabs, in the page's dark tone. */
export const PageTabs = ({ colour = 'red', ...place }: NodeAttrs & { colour?: 'red' | 'blue' | 'violet' }) => (
  <sprite w={710} h={84} frame={`Textures/UI/tab/bar_${colour}`} slice={34} {...place} />
)
