import { Effect, Rising, wave } from '#prefabs/kit/Effect'

/** He calls down his star. */
export default (
  <Effect name="XingMoWuShiFireTrail" pieces={[wave(1.5, '#A02FD0', 0.5, { fill: 0.3 })]}>
    <Rising picture="flame" color="#B45AE8" count={18} from={0.5} size={[0.24, 0.4]} speed={[1.2, 2.2]} />
    <Rising name="Stars" color="#FFE14A" count={10} from={0.5} size={[0.14, 0.22]} speed={[1.6, 2.8]} />
  </Effect>
)
