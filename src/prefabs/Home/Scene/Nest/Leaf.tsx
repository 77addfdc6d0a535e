import { Egg } from '#prefabs/kit/Egg'

export default <Egg category={3} size={1} />
