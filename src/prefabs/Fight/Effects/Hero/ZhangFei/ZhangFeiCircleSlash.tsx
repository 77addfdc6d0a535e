import { Blade } from '#prefabs/kit/Effect'

export default <Blade name="ZhangFeiCircleSlash" color="#8E54DE" angle={360} reach={1.75} />
