import { StatusSign } from '#prefabs/kit/Effect'

export default <StatusSign name="AttackSpeedUp" sign="haste" way="up" />
