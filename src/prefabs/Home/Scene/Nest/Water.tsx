import { Egg } from '#prefabs/kit/Egg'

export default <Egg category={2} size={1} />
