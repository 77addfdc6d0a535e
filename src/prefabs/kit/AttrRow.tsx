import { element } from '#engine'
import type { NodeAttrs } from '#engine/jsx-runtime'
import { LocalizeRichText } from '#framework/i18n/LocalizeRichText'
import { Graded } from './Graded'
import { Heading } from './Text'

const Words = element(LocalizeRichText)

/** A value on night blue, for `drawAttrRow`. `frames`: its ground, for each grade. */
export const AttrRow = ({ of, frames, ...place }: NodeAttrs & { of: string; frames: string[] }) => (
  <node name="Attr" w={308} h={56} {...place}>
    <Graded name="Bg" frames={frames} w={308} h={56} slice={20} />
    <sprite name="Icon" x={-126} w={36} h={36} frame={`Textures/Home/Attr/${of}`} />
    <Heading name="Name" x={-98} anchorX={0} on="bare" size={25} id={`card_detail_attr_${of}`} />
    <Words name="Value" x={140} anchorX={1} font="title" size={28} outlineSize={3} configId="card_detail_attr_value" />
  </node>
)
