import { Layout } from '#engine'
import type { NodeAttrs } from '#engine/jsx-runtime'
import { Heading } from './Text'

const GRADES = ['blue', 'purple', 'orange', 'red']
const DARKS = ['#2558A8', '#5B2FA0', '#B4540F', '#98202C']

export interface RuneLook {
  image: string // below Textures/Home/Rune
  grade?: number // 0 to 3
  level?: number // 0: not owned
  stars?: number // 0 to 5
}

/** A rune, 120 wide: its stars lie on the lower edge. */
export const RunePlate = ({ image, grade = 0, level = 0, stars = 0, children, ...place }: NodeAttrs & RuneLook) => (
  <node name="Rune" w={120} h={120} opacity={level ? 255 : 128} {...place}>
    <sprite name="Frame" w={120} h={120} frame={`Textures/UI/plate/${GRADES[grade]}`} />
    <sprite name="Icon" y={11} w={58} h={58} frame={`Textures/Home/Rune/${image}`} />
    <Heading
      name="Level"
      y={-34}
      size={33}
      outlineColor={DARKS[grade]}
      shadowColor={DARKS[grade]}
      text={level ? `${level}` : ''}
    />
    <node name="Stars" y={-58} h={26}>
      <Layout type="row" gapX={-6} resize="node" />
      {Array.from({ length: stars }, () => (
        <sprite name="Star" w={26} h={26} frame="Textures/UI/icon/star" />
      ))}
    </node>
    {children}
  </node>
)
