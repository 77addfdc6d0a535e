import { StatusSign } from '#prefabs/kit/Effect'

export default <StatusSign name="Curse" sign="curse" />
