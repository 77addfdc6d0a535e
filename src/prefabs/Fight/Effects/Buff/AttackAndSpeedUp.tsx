import { StatusSign } from '#prefabs/kit/Effect'

export default <StatusSign name="AttackAndSpeedUp" sign="fury" way="up" />
