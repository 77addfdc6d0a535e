import { Blade } from '#prefabs/kit/Effect'

export default <Blade name="ZhuBaJieSlash" color="#F7699B" />
