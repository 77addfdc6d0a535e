import { StatusSign } from '#prefabs/kit/Effect'

export default <StatusSign name="ShieldBreak" sign="shield" way="down" />
