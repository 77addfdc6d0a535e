import { Blade } from '#prefabs/kit/Effect'

export default <Blade name="LvBuSlash" color="#E8452F" />
