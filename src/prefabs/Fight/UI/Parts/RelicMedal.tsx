import { RelicButton } from '#fight/ui/relics/RelicButton'

/** A relic that the player holds. */
export default (
  <node name="RelicMedal" w={114} h={114}>
    <RelicButton />
    <sprite name="Container" w={114} h={114} frame="Textures/Fight/UI/Medal/1">
      <sprite name="Icon" y={3} w={74} h={74} />
    </sprite>
  </node>
)
