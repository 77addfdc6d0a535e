import { Blade } from '#prefabs/kit/Effect'

export default <Blade name="YanLiangSlash" color="#F5872B" />
