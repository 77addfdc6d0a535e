import { Effect, Rising, wave } from '#prefabs/kit/Effect'

export default (
  <Effect name="YuanShuSummon" pieces={[wave(1.6, '#FFC53A', 0.5, { fill: 0.25 })]}>
    <Rising color="#FFE14A" count={9} />
  </Effect>
)
