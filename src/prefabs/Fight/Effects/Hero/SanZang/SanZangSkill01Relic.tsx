import { Rising } from '#prefabs/kit/Effect'
import SanZangSkill01 from './SanZangSkill01'

/** It hurries them on, too. */
export default (
  <node from={SanZangSkill01} name="SanZangSkill01Relic">
    <Rising name="Bolts" picture="bolt" color="#FFE14A" count={10} from={0.45} size={[0.12, 0.18]} speed={[0.5, 0.9]} />
  </node>
)
