import { Blade } from '#prefabs/kit/Effect'

export default <Blade name="YanLiangCircleSlash" color="#F5872B" angle={360} />
