import { Effect, Trail } from '#prefabs/kit/Effect'

/** Follows the blade of his spade. */
export default (
  <Effect name="ShaWuJingSkillSlash">
    <Trail name="Trail" picture="" color="#58B7F2" count={70} from={0.05} size={[0.5, 0.6]} life={[0.16, 0.2]} />
    <Trail name="Glow" picture="drop" color="#FFFFFF" count={20} from={0.2} size={[0.2, 0.34]} falls={0.5} turn={0} />
  </Effect>
)
