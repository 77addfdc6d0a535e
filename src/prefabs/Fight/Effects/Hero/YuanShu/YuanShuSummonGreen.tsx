import { Rising } from '#prefabs/kit/Effect'
import YuanShuSummon from './YuanShuSummon'

/** With a sip of honey. */
export default (
  <node from={YuanShuSummon} name="YuanShuSummonGreen">
    <Rising name="Hearts" picture="heart" color="#A6F56B" count={8} />
  </node>
)
