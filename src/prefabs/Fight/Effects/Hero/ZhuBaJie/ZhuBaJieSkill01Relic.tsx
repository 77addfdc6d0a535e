import { Still } from '#fight/effects/Still'
import { Sparks } from '#prefabs/kit/Effect'
import ZhuBaJieSkill01 from './ZhuBaJieSkill01'

/** They see stars, too. */
export default (
  <node from={ZhuBaJieSkill01} name="ZhuBaJieSkill01Relic">
    <node name="Stars">
      <Still />
      <Sparks color="#FFE14A" count={14} size={[0.1, 0.17]} speed={[0.8, 1.4]} life={[0.4, 0.6]} />
    </node>
  </node>
)
