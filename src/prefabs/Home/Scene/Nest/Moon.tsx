import { Egg } from '#prefabs/kit/Egg'

export default <Egg category={4} size={1} />
