import { Effect, Rising, wave } from '#prefabs/kit/Effect'

/** Her machines start. */
export default (
  <Effect name="HuangYueyingSummon" pieces={[wave(4.4, '#3FE0C0', 0.5, { fill: 0.25 })]}>
    <Rising picture="gear" color="#FFC53A" count={9} from={1.3} size={[0.7, 1.05]} speed={[2.4, 4]} turn={[0, 45]} />
  </Effect>
)
