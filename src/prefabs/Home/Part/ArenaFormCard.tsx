import { FormationCard } from '#game/formation/FormationCard'
import { FormationCard as Card } from '#prefabs/kit/FormationCard'

/** A place in an arena formation, or a hero of the library. */
export default <Card view={<FormationCard />} ground="#0B564F" />
