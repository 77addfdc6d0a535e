import type { NodeAttrs } from '#engine/jsx-runtime'
import { MultiStateNode } from '#framework/display/MultiStateNode'
import { HeroFace } from '#game/parts/HeroFace'
import { Heading } from './Text'

const [W, H] = [162, 186]
const grades = ['blue', 'purple', 'orange', 'red']
const framesOf = (path: (grade: string) => string) => grades.map(path)
/** Pictures by state, for things whose grade is set by code. */
export const cardFrames = framesOf(grade => `Textures/UI/card/${grade}`)
export const cellFrames = ['plain', ...grades].map(grade => `Textures/UI/cell/${grade}`)

/** The face of a hero's card, 162 × 186: "Bg", "Head" and "Shadow", the first and last with a state for each grade. */
export const HeroCard = ({ children, ...place }: NodeAttrs) => (
  <node w={W} h={H} {...place}>
    <HeroFace />
    <sprite name="Bg" w={W} h={H} frame={cardFrames[0]}>
      <MultiStateNode stateFrames={cardFrames} />
    </sprite>
    <sprite name="Head" y={H * 0.108} w={W * 0.885} h={H * 0.69} />
    <sprite name="Shadow" y={-H * 0.11} w={W * 0.875} h={H * 0.25} frame={`${cardFrames[0]}_foot`}>
      <MultiStateNode stateFrames={cardFrames.map(frame => `${frame}_foot`)} />
    </sprite>
    {children}
  </node>
)

/** What a reward or a thing lies in, 138 large or 68 small, with "Icon" and "Amount". */
export function Cell({
  grade = -1,
  icon = '',
  w = 138,
  children,
  ...place
}: NodeAttrs & { grade?: number; icon?: string }) {
  const small = w <= 90
  return (
    <sprite w={w} h={w} frame={cellFrames[grade + 1] + (small ? '_small' : '')} slice={small ? 20 : 36} {...place}>
      <sprite name="Icon" y={3} w={w * 0.66} h={w * 0.66} frame={icon} />
      <Heading name="Amount" x={w / 2 - 9} y={19 - w / 2} anchorX={1} size={Math.round(w * 0.23)} text="" />
      {children}
    </sprite>
  )
}
