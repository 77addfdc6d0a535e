import type { NodeAttrs } from '#engine/jsx-runtime'
import { Button } from './Button'
import { HeroCard } from './Card'
import { Heading } from './Text'

const [W, H] = [162, 186]

interface Look {
  view: NodeAttrs['children'] // the class that fills it, a `FormationCard`
  ground?: string // colour of a free place
}

/** A place of a formation, or a hero of the library, who can be chosen. Children lie on the hero. */
export const FormationCard = ({ view, ground = '#5E1425', children, ...place }: NodeAttrs & Look) => (
  <node name="Card" w={W} h={H} {...place}>
    {view}
    <sprite name="Empty" w={W} h={H} frame="Textures/UI/panel/shade" slice={22} color={ground} alpha={150}>
      <sprite name="Add" w={64} h={64} frame="Textures/UI/icon/plus" alpha={220} />
    </sprite>
    <sprite
      name="Highlight"
      active={false}
      y={H / 2 + 12}
      anchorY={1}
      w={W + 24}
      h={282}
      frame="Textures/UI/card/chosen"
      slice={34}
    />
    <HeroCard name="Content">
      <Heading name="Level" y={-62} size={30} id="card_level" />
      {children}
    </HeroCard>
    <Button name="Use" active={false} meaning="jade" y={-133} w={W} h={64} size={31} id="card_use" />
  </node>
)
