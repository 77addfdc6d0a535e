import type { NodeAttrs } from '#engine/jsx-runtime'
import { Heading } from './Text'

/** A pet's grade, for `drawPetMarks`. */
export const GradePlate = ({ w = 170, h = 58, size = 32, children, ...place }: NodeAttrs & { size?: number }) => (
  <node name="Grade" {...place}>
    <sprite name="Bg" w={w} h={h} />
    <Heading name="Label" y={3} size={size} />
    {children}
  </node>
)
