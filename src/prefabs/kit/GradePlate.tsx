import type { NodeAttrs } from '#engine/jsx-runtime'
import { Heading } from './Text'

interface Look {
  size?: number // of the letters
  left?: number // by which they make room for more
}

/** A pet's grade, for `drawPetMarks`. */
export const GradePlate = ({ w = 170, h = 58, size = 32, left = 0, children, ...place }: NodeAttrs & Look) => (
  <node name="Grade" {...place}>
    <sprite name="Bg" w={w} h={h} />
    <Heading name="Label" x={-left} y={3} size={size} />
    {children}
  </node>
)
