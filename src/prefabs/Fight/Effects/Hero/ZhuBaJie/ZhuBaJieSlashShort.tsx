import { Blade } from '#prefabs/kit/Effect'

export default <Blade name="ZhuBaJieSlashShort" color="#F7699B" reach={1.2} />
