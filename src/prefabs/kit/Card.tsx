import type { NodeAttrs } from '#engine/jsx-runtime'
import { MultiStateNode } from '#framework/display/MultiStateNode'
import { HeroFace } from '#game/parts/HeroFace'
import { Heading } from './Text'

const grades = ['blue', 'purple', 'orange', 'red']
const framesOf = (path: (grade: string) => string) => grades.map(path)
/** Pictures by state, for things whose grade is set by code. */
export const cardFrames = framesOf(grade => `Textures/UI/card/${grade}`)
export const cellFrames = ['plain', ...grades].map(grade => `Textures/UI/cell/${grade}`)

interface Look {
  grade?: number // 0 blue, 1 purple, 2 orange, 3 red
  head?: string // the portrait
  locked?: boolean
}

/** The face of a hero's card, 162 × 186: "Bg", "Head" and "Shadow", the first and last with a state for each grade. */
export const HeroCard = ({ grade = 0, head = '', locked, w = 162, h = 186, children, ...place }: NodeAttrs & Look) => (
  <node w={w} h={h} {...place}>
    <HeroFace />
    <sprite name="Bg" w={w} h={h} frame={cardFrames[grade]}>
      <MultiStateNode stateFrames={cardFrames} state={grade} />
    </sprite>
    <sprite
      name="Head"
      y={h * 0.108}
      w={w * 0.885}
      h={h * 0.69}
      frame={head}
      grey={locked}
      color={locked ? '#8c8c8c' : '#ffffff'}
    />
    <sprite name="Shadow" y={-h * 0.11} w={w * 0.875} h={h * 0.25} frame={`${cardFrames[grade]}_foot`}>
      <MultiStateNode stateFrames={cardFrames.map(frame => `${frame}_foot`)} state={grade} />
    </sprite>
    {locked && <sprite name="Lock" y={h * 0.14} w={64} h={64} frame="Textures/UI/icon/lock" />}
    {children}
  </node>
)

/** What a reward or a thing lies in, 138 large or 68 small, with "Icon" and "Amount". */
export function Cell({
  grade = -1,
  icon = '',
  amount = '',
  w = 138,
  children,
  ...place
}: NodeAttrs & { grade?: number; icon?: string; amount?: string }) {
  const small = w <= 90
  return (
    <sprite w={w} h={w} frame={cellFrames[grade + 1] + (small ? '_small' : '')} slice={small ? 20 : 36} {...place}>
      <sprite name="Icon" y={3} w={w * 0.66} h={w * 0.66} frame={icon} />
      <Heading name="Amount" x={w / 2 - 9} y={19 - w / 2} anchorX={1} size={Math.round(w * 0.23)} text={amount} />
      {children}
    </sprite>
  )
}
