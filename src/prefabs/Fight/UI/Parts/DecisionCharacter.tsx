import HuShang from '#prefabs/Fight/Guest/HuShang'
import { Guest } from '#prefabs/kit/Guest'

export default <Guest name="DecisionCharacter" of={HuShang} />
