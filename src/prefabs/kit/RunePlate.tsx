import { RuneFace } from '#advisor/RuneFace'
import { Layout } from '#engine'
import type { NodeAttrs } from '#engine/jsx-runtime'
import { MultiStateNode } from '#framework/display/MultiStateNode'
import { Heading } from './Text'

const frames = ['blue', 'purple', 'orange', 'red'].map(colour => `Textures/UI/plate/${colour}`)
const STARS = 5

export interface RuneLook {
  image?: string // below Textures/Home/Rune
  grade?: number // 0 to 3
  level?: number
}

/** A rune, 120 wide: its stars lie on the lower edge. `RuneFace` fills it. */
export const RunePlate = ({ image, grade = 0, level, children, ...place }: NodeAttrs & RuneLook) => (
  <node name="Rune" w={120} h={120} {...place}>
    <RuneFace />
    <sprite name="Frame" w={120} h={120} frame={frames[grade]}>
      <MultiStateNode stateFrames={frames} state={grade} />
    </sprite>
    <sprite name="Icon" y={11} w={58} h={58} frame={image && `Textures/Home/Rune/${image}`} />
    <Heading name="Level" y={-34} size={33} text={level ? `${level}` : ''} />
    <node name="Stars" y={-58} h={26}>
      <Layout type="row" gapX={-6} resize="node" />
      {Array.from({ length: STARS }, () => (
        <sprite name="Star" active={false} w={26} h={26} frame="Textures/UI/icon/star" />
      ))}
    </node>
    {children}
  </node>
)
