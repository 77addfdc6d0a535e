import type { NodeAttrs } from '#engine/jsx-runtime'
import RelicMedal from '#prefabs/Fight/UI/Parts/RelicMedal'

interface Look {
  kind: number // of its silk, from 1
  icon: string
}

const RELIC = 'Textures/Fight/UI/Relic/'

/** A relic that is owned, 114 wide. */
export const Medal = ({ kind, icon, ...place }: NodeAttrs & Look) => (
  <node from={RelicMedal} {...place}>
    <sprite name="Container" frame={`Textures/Fight/UI/Medal/${kind}`}>
      <sprite name="Icon" frame={RELIC + icon} />
    </sprite>
  </node>
)
