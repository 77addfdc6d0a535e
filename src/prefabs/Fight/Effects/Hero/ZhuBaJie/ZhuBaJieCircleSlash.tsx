import { Blade } from '#prefabs/kit/Effect'

export default <Blade name="ZhuBaJieCircleSlash" color="#F7699B" angle={360} />
