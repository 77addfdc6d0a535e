import { Effect, ours, Rising, Stones, star, wave } from '#prefabs/kit/Effect'

/** It missed. */
export default (
  <Effect
    name="HuoFaExp"
    pieces={[wave(1, ours, 0.4, { fill: 0.3 }), star(0.8, ['#FF9A2E', '#C7372F'], 0.24, { points: 10 })]}
  >
    <Rising picture="flame" color="#FF8C33" count={9} from={0.3} size={[0.18, 0.3]} speed={[0.5, 1]} />
    <Stones color="#8A4A3A" count={6} />
  </Effect>
)
