import type { NodeAttrs } from '#engine/jsx-runtime'
import { PetEvoCard as Fill } from '#pets/PetEvoCard'
import { PetMaterialCard as FillPlace } from '#pets/PetMaterialCard'
import { Badge, Tag } from './Marks'
import { PetCard } from './PetCard'

/** In the list of an evolution. "Check", "Lock" and "Max" keep their colours while the card is dim. */
export const PetEvoCard = (place: NodeAttrs) => (
  <PetCard view={<Fill />} {...place}>
    <Tag name="InBattle" x={30} y={59} w={66} h={34} id="pet_detail_btn_use" />
    <Badge name="Red" x={60} y={66} />
    <sprite name="Check" y={15} w={64} h={64} frame="Textures/UI/badge/check" />
    <sprite name="Lock" y={15} w={56} h={56} frame="Textures/UI/icon/lock" />
    <Tag name="Max" colour="violet" y={-47} w={86} h={36} id="pet_evo_max" />
  </PetCard>
)

/** What an evolution takes and gives: "Rect" is the place for it and shines on while it is empty. */
export const PetMaterialCard = (place: NodeAttrs) => (
  <PetCard
    view={<FillPlace />}
    behind={<sprite name="Rect" w={146} h={160} frame="Textures/UI/card/light" slice={33} />}
    {...place}
  />
)
