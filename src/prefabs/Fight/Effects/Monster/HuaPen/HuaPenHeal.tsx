import { Effect, Rising, Strewn, wave } from '#prefabs/kit/Effect'

/** Scent that does good. */
export default (
  <Effect name="HuaPenHeal" pieces={[wave(1, '#8BEA6B', 0.6, { fill: 0.25, width: 0.03 })]}>
    <Strewn
      picture="petal"
      color="#FF8FB8"
      count={16}
      from={0.3}
      flat
      y={0.1}
      life={[0.5, 0.8]}
      size={[0.06, 0.1]}
      speed={[0.2, 0.5]}
    />
    <Rising picture="heart" color="#7BE05C" count={8} from={0.4} size={[0.05, 0.08]} speed={[0.3, 0.5]} />
  </Effect>
)
