import { Blade } from '#prefabs/kit/Effect'

export default <Blade name="ZhuBaJieSlashSkill01" color="#FFC53A" angle={230} width={0.8} />
