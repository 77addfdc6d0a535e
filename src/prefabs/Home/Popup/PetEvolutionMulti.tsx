import { PetEvolutionMulti } from '#pets/PetEvolutionMulti'
import { EvolutionResult, Evolved, Melting } from '#prefabs/kit/EvolutionResult'
import { Rays } from '#prefabs/kit/Offer'
import { PetCard } from '#prefabs/kit/PetCard'
import { PetList } from '#prefabs/kit/PetList'

const FLOOR = -150 // height of the altar's middle
const MIDDLE = 150 // where the cards meet
const LIST = { w: 750, h: 920 }

export default (
  <EvolutionResult name="PetEvolutionMulti" view={<PetEvolutionMulti />} floor={FLOOR}>
    <Melting floor={FLOOR} middle={MIDDLE} y={MIDDLE} />
    <Evolved y={500}>
      <Rays y={MIDDLE} r={760} color="#FFE0A0" alpha={210} />
      <node name="List" y={400} anchorY={1} {...LIST}>
        <PetList h={LIST.h} centred>
          <PetCard />
        </PetList>
      </node>
    </Evolved>
  </EvolutionResult>
)
