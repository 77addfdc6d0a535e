import { Blade } from '#prefabs/kit/Effect'

export default <Blade name="GuanYuSlash" color="#22C08A" reach={1.7} />
