import { Effect, Strewn, wave } from '#prefabs/kit/Effect'

/** The black moon gathers. */
export default (
  <Effect name="GuanYinpingCharge" pieces={[wave(1.5, '#3A2470', 0.6, { from: 1, fill: 0.3 })]} loop>
    <Strewn picture="star" color="#B48CFF" keeps count={14} from={0.6} up={0} speed={[0.8, 1.4]} life={[0.3, 0.5]} />
  </Effect>
)
