import { Effect, Rising, wave } from '#prefabs/kit/Effect'

/** He calls a boulder. */
export default (
  <Effect name="XuShuSummon" pieces={[wave(2.4, '#7A4BD0', 0.5, { fill: 0.25 })]}>
    <Rising picture="flame" color="#A86BFF" count={9} from={0.8} size={[0.36, 0.56]} />
  </Effect>
)
