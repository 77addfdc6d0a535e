import { Blade } from '#prefabs/kit/Effect'

export default <Blade name="ZhangFeiSlash" color="#8E54DE" angle={110} reach={1.75} />
