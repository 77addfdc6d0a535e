import { Blade } from '#prefabs/kit/Effect'

export default <Blade name="ShaWuJingCircleSlash" color="#3E8BE0" angle={360} />
