import { Effect, Rising, wave } from '#prefabs/kit/Effect'

export default (
  <Effect name="CommonHeal" pieces={[wave(1.2, '#8BEA6B', 0.45, { from: 0.5, fill: 0.3 })]}>
    <Rising picture="heart" color="#7BE05C" />
  </Effect>
)
