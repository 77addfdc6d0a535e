import { Effect, Rising, wave } from '#prefabs/kit/Effect'

export default (
  <Effect name="SanZangSummon" pieces={[wave(2.6, '#FFC53A', 0.5, { fill: 0.25 })]}>
    <Rising picture="petal" color="#FF9DBE" count={10} from={0.9} size={[0.3, 0.5]} />
  </Effect>
)
