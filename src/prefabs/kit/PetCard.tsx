import type { NodeAttrs } from '#engine/jsx-runtime'
import { PetCard as Fill } from '#game/parts/PetCard'
import { RedPoint } from '#game/parts/RedPoint'
import { Badge } from './Marks'
import { Heading } from './Text'

const [W, H] = [128, 142]

export interface PetCardLook {
  view?: NodeAttrs['children'] // the class that fills it, a `PetCard`
  behind?: NodeAttrs['children']
  level?: { x?: number; y: number }
}

/** A pet or a material, 128 × 142. All of it lies in "Button"; so do children. */
export const PetCard = ({
  view = <Fill />,
  behind,
  level = { y: -47 },
  children,
  ...place
}: NodeAttrs & PetCardLook) => (
  <node name="PetCard" w={W} h={H} {...place}>
    {view}
    {behind}
    <node name="Button" w={W} h={H}>
      <sprite name="Frame" w={W} h={H} />
      <sprite name="Icon" y={17} fit />
      <Heading name="Level" {...level} size={24} id="card_level" />
      <sprite name="Rarity" x={-49} y={59} w={48} h={44} />
      <sprite name="Category" x={-43} y={-20} w={36} h={36} />
      <node name="Grade" x={45} y={-21}>
        <sprite name="GradeIcon" w={36} h={36} />
        <Heading name="Label" on="bare" size={20} />
      </node>
      {children}
      <Badge name="RedPoint" x={60} y={66} active={false}>
        <RedPoint />
      </Badge>
    </node>
  </node>
)
