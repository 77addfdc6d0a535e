import { Effect, Trail } from '#prefabs/kit/Effect'

/** Follows the tip of his halberd. */
export default (
  <Effect name="LvBuSkill02Slash">
    <Trail name="Trail" picture="" color="#E8452F" count={70} from={0.05} size={[0.5, 0.6]} life={[0.16, 0.2]} />
    <Trail name="Glow" color="#FFE27A" count={24} from={0.2} size={[0.25, 0.45]} />
  </Effect>
)
