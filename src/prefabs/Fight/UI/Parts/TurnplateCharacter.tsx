import CaiShen from '#prefabs/Fight/Guest/CaiShen'
import { Guest } from '#prefabs/kit/Guest'

export default <Guest name="TurnplateCharacter" of={CaiShen} />
