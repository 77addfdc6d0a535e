import { Blade } from '#prefabs/kit/Effect'

export default <Blade name="ZhuBaJieCircleSlashShort" color="#F7699B" angle={360} reach={1.2} />
