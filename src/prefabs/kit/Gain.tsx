import type { NodeAttrs } from '#engine/jsx-runtime'
import { attributes, AttrRows as Fill } from '#game/parts/AttrRows'
import { Heading } from './Text'

const PITCH = 64

/** What an attribute is now and what was won. */
const Gain = ({ name, ...place }: NodeAttrs) => (
  <node name={name} {...place}>
    <sprite name="Icon" x={24} w={48} h={48} frame={`Textures/Home/Attr/${name}`} color="#FBB194" />
    <Heading name="Basic" x={76} anchorX={0} size={42} />
    <Heading name="Addon" anchorX={0} size={38} color="#9BF06A" outlineColor="#1E6B3A" shadowColor="#1E6B3A" />
  </node>
)

/** The four attributes below each other, around the middle. */
export const AttrRows = (place: NodeAttrs) => (
  <node name="Attrs" {...place}>
    <Fill />
    {attributes.map((name, i) => (
      <Gain name={name} y={PITCH * (1.5 - i)} />
    ))}
  </node>
)
