import { Effect, Puffs, Strewn } from '#prefabs/kit/Effect'

/** He blows a handful of his hairs away. */
export default (
  <Effect name="SunWuKongSummon">
    <Strewn
      name="Hairs"
      picture="spark"
      color="#FFC53A"
      ahead={26}
      count={14}
      speed={[2, 3.4]}
      life={[0.35, 0.55]}
      size={[0.2, 0.34]}
      long={1.4}
    />
    <Puffs color="#FFF6E2" count={5} from={0.1} size={[0.16, 0.26]} speed={[0.4, 0.8]} />
  </Effect>
)
