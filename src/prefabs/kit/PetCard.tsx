import type { NodeAttrs } from '#engine/jsx-runtime'
import { Badge, Tag } from './Marks'
import { Heading } from './Text'

const PET = 'Textures/Home/Pet'
/** Outlines on cards are the dark tone of the grade. */
const darks = ['#7D6D55', '#7D6D55', '#2F7536', '#2558A8', '#5B2FA0', '#B4540F', '#98202C']

export interface PetLook {
  id?: string | number
  icon?: string // in place of a pet's head: materials, any pet
  grade?: number // 1 to 6
  sub?: number // shown as "+1"
  level?: number
  rarity?: number // 1 "A", 2 "S"
  category?: number // 1 to 4
  red?: string
  dim?: boolean // can't be chosen now
  behind?: NodeAttrs['children']
}

/** A pet or a material, 128 × 142. All of it lies in "Button". */
export function PetCard({ id, icon, grade = 1, sub = 0, level = 0, rarity = 1, category = 0, ...rest }: Pet) {
  const { red, dim, behind, children, ...place } = rest
  const color = dim ? '#808080' : '#ffffff'
  return (
    <node name="PetCard" w={128} h={142} {...place}>
      {behind}
      <node name="Button" w={128} h={142}>
        <sprite name="Frame" w={128} h={142} frame={`${PET}/Frame/${grade}`} color={color} />
        <sprite name="Icon" y={17} fit frame={icon ?? `${PET}/Head/${id}`} color={color} />
        <Heading
          name="Level"
          y={-47}
          size={24}
          color={color}
          outlineColor={darks[grade]}
          shadowColor={darks[grade]}
          text={level ? `Lv.${level}` : ''}
        />
        <sprite name="Rarity" x={-49} y={59} w={48} h={44} frame={`${PET}/Rarity/${rarity}`} color={color} />
        <sprite
          name="Category"
          x={-43}
          y={-20}
          w={36}
          h={36}
          frame={category ? `${PET}/Category/${category}` : ''}
          color={color}
        />
        <node name="Grade" x={45} y={-21} active={sub > 0}>
          <sprite name="GradeIcon" w={36} h={36} frame={`${PET}/FrameDot/${grade}`} color={color} />
          <Heading name="Label" on="bare" size={20} color={color} text={`+${sub}`} />
        </node>
        {children}
        <Badge name="RedPoint" x={60} y={66} active={!!red} text={red} />
      </node>
    </node>
  )
}
type Pet = NodeAttrs & PetLook

/** In the list of an evolution. These marks keep their colours while the card is dim. */
export const PetEvoCard = ({
  mark,
  fights,
  max,
  ...card
}: Pet & { mark?: 'check' | 'lock'; fights?: boolean; max?: boolean }) => (
  <PetCard {...card}>
    <Tag name="InBattle" x={30} y={59} w={66} h={34} text="上阵" active={!!fights} />
    <Badge name="Red" x={60} y={66} active={false} />
    <sprite name="Check" y={15} w={64} h={64} frame="Textures/UI/badge/check" active={mark === 'check'} />
    <sprite name="Lock" y={15} w={56} h={56} frame="Textures/UI/icon/lock" active={mark === 'lock'} />
    <Tag name="Max" colour="violet" y={-47} w={86} h={36} text="满阶" active={!!max} />
  </PetCard>
)

/** What an evolution takes and gives: "Rect" is the place for it and shines on while it is empty. */
export const PetMaterialCard = (card: Pet) => (
  <PetCard behind={<sprite name="Rect" w={146} h={160} frame="Textures/UI/card/light" slice={33} />} {...card} />
)
