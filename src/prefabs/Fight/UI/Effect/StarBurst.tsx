import { Strewn, swells } from '#prefabs/kit/Effect'

/** Something good has come. Units of the interface. */
export default (
  <node name="StarBurst" w={10} h={10}>
    <Strewn name="Stars" color="#FFE14A" count={14} from={8} life={[0.5, 0.9]} size={[16, 30]} speed={[60, 150]} />
    <Strewn name="Ring" picture="ring" color="#FFF1C9" count={1} from={0} life={0.35} size={110} grows={swells} />
  </node>
)
