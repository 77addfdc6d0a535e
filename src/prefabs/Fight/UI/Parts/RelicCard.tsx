import { RelicCard } from '#fight/ui/relics/RelicCard'
import { Heading } from '#prefabs/kit'

/** A relic on its scroll, 224 × 430. The silk tells its kind. */
export default (
  <sprite name="Relic" w={224} h={430} frame="Textures/Fight/UI/Scroll/2">
    <RelicCard />
    <sprite name="Icon" y={89} w={126} h={126} />
    <Heading name="Name" y={-20} w={180} h={42} size={32} overflow="shrink" />
    <rich name="Desc" y={-114} w={196} h={124} size={25} lineHeight={36} color="#4A2A3E" wrap overflow="shrink" />
  </sprite>
)
