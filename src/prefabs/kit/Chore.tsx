import type { NodeAttrs } from '#engine/jsx-runtime'
import { Button } from './Button'
import { Seal } from './Offer'
import { Row } from './Panel'
import { Heading } from './Text'

interface Look {
  icon: string // below Textures/Home/Menu
  text: string
  reward: string // gems
  button: string
  done?: boolean
  got?: boolean
}

/** Something to do outside of the game for a few gems. */
export const Chore = ({ icon, text, reward, button, done, got, ...place }: NodeAttrs & Look) => (
  <Row name="Item" w={572} h={132} {...place}>
    <sprite name="Icon" x={-230} y={4} w={80} h={80} frame={`Textures/Home/Menu/${icon}`} />
    <Heading name="Text" x={-176} y={30} anchorX={0} size={31} on="bare" color="#5A2A3A" text={text} />
    <sprite x={-154} y={-20} w={46} h={46} frame="Textures/UI/price/gem" />
    <Heading name="Reward" x={-124} y={-20} anchorX={0} size={33} text={reward} />
    {got && <Seal name="Got" x={8} y={-20} size={24} text="已领" />}
    <Button name="Button" meaning={done ? 'off' : 'jade'} x={188} y={4} w={172} h={84} size={33} text={button} />
  </Row>
)
