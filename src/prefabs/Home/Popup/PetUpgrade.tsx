import { PetUpgrade } from '#pets/PetUpgrade'
import { GradePlate } from '#prefabs/kit/GradePlate'
import { Upgraded } from '#prefabs/kit/Upgraded'

const upgraded = (
  <Upgraded name="PetUpgrade" view={<PetUpgrade />} ground="jade">
    <GradePlate x={-262} y={374} scale={1.1} />
    <sprite name="Rarity" x={310} y={362} w={80} h={74} />
    <sprite name="Category" x={-166} y={-194} w={88} h={88} />
  </Upgraded>
)

/** Pets have their tails behind them. */
export default (
  <node from={upgraded}>
    <node name="Model" x={-22} />
  </node>
)
