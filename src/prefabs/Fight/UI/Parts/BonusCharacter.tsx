import FuXing from '#prefabs/Fight/Guest/FuXing'
import { Guest } from '#prefabs/kit/Guest'

export default <Guest name="BonusCharacter" of={FuXing} />
