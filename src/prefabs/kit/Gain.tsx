import type { NodeAttrs } from '#engine/jsx-runtime'
import { Heading } from './Text'

interface Look {
  icon: string // below Textures/Home/Attr
  basic: string
  addon: string
}

/** What an attribute is now and what was won; in a column, all begin at the same place. */
export const Gain = ({ icon, basic, addon, ...place }: NodeAttrs & Look) => (
  <node name="Attr" {...place}>
    <sprite name="Icon" w={48} h={48} frame={`Textures/Home/Attr/${icon}`} color="#FBB194" />
    <Heading name="Basic" x={54} anchorX={0} size={42} text={basic} />
    <Heading
      name="Addon"
      x={212}
      anchorX={0}
      size={38}
      color="#9BF06A"
      outlineColor="#1E6B3A"
      shadowColor="#1E6B3A"
      text={addon}
    />
  </node>
)
