import { StatusSign } from '#prefabs/kit/Effect'

export default <StatusSign name="AttackUp" sign="attack" way="up" />
