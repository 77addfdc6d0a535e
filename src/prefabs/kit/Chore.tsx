import type { NodeAttrs } from '#engine/jsx-runtime'
import { MultiStateNode } from '#framework/display/MultiStateNode'
import { Button } from './Button'
import { Seal } from './Offer'
import { Row } from './Panel'
import { Heading } from './Text'

interface Look {
  icon: string // below Textures/Home/Menu
  id: string
  button: string // id of its text
}

const faces = ['jade', 'off'].map(meaning => `Textures/UI/button/${meaning}_middle`)

/** Something to do outside of the game for a few gems. The second state of "Button" is done. */
export const Chore = ({ icon, id, button, ...place }: NodeAttrs & Look) => (
  <Row w={572} h={132} {...place}>
    <sprite name="Icon" x={-230} y={4} w={80} h={80} frame={`Textures/Home/Menu/${icon}`} />
    <Heading name="Text" x={-176} y={30} anchorX={0} size={31} on="bare" color="#5A2A3A" id={id} />
    <sprite x={-154} y={-20} w={46} h={46} frame="Textures/UI/price/gem" />
    <Heading name="Reward" x={-124} y={-20} anchorX={0} size={33} />
    <Seal name="Got" active={false} x={8} y={-20} size={24} text="已领" />
    <Button name="Button" meaning="jade" x={188} y={4} w={172} h={84} size={33} id={button}>
      <MultiStateNode stateFrames={faces} state={0} />
    </Button>
  </Row>
)
