import { Blade } from '#prefabs/kit/Effect'

export default <Blade name="LvBuHalfSlash" color="#E8452F" angle={200} reach={1.7} />
