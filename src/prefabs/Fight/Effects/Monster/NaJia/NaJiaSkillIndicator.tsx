import { foes } from '#prefabs/kit/Effect'
import { Indicator } from '#prefabs/kit/effect/Indicator'

export default <Indicator name="NaJiaSkillIndicator" color={foes} />
