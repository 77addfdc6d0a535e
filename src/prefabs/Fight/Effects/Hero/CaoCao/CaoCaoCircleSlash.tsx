import { Blade } from '#prefabs/kit/Effect'

export default <Blade name="CaoCaoCircleSlash" color="#5B6FD8" angle={360} />
