import { at } from '#engine'
import { ZhuBaJieSkill02Effect } from '#fight/effects/variants'
import { Rings } from '#prefabs/kit/effect/Rings'

/** A storm 3.5 m wide and 5 m high. */
export default (
  <node name="ZhuBaJieSkill02">
    <ZhuBaJieSkill02Effect bodies={[at('Shadow')]} lingers={0.25} />
    <mesh name="Shadow" shape={{ make: 'shadow', radius: 1.2 }} material="shadow" />
    <Rings name="Wind" color="#8FE0D0" rate={26} size={[3.2, 3.8]} />
    <Rings name="Inner" color="#FFFFFF" rate={14} size={[2.2, 2.8]} />
    <Rings name="Clods" picture="stone" color="#B97A45" rate={12} size={[0.3, 0.6]} />
  </node>
)
