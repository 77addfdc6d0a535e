import { Egg } from '#prefabs/kit/Egg'

export default <Egg category={0} size={1} />
