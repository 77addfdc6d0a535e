import XiongMao from '#prefabs/Fight/Guest/XiongMao'
import { Guest } from '#prefabs/kit/Guest'

export default <Guest name="AdRelicCharacter" of={XiongMao} />
