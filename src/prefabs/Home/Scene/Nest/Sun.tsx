import { Egg } from '#prefabs/kit/Egg'

export default <Egg category={1} size={1} />
