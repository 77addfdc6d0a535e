import { Blade } from '#prefabs/kit/Effect'

export default <Blade name="DongZhuoCircleSlash" color="#8E1D27" angle={360} />
