import { StatusSign } from '#prefabs/kit/Effect'

export default <StatusSign name="AttackSpeedDown" sign="haste" way="down" />
