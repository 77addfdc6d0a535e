import { Blade } from '#prefabs/kit/Effect'

export default <Blade name="GuanYuCircleSlash" color="#22C08A" angle={360} reach={1.7} />
