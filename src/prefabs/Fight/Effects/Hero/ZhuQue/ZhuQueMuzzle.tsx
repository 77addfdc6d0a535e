import { Effect, Strewn, star } from '#prefabs/kit/Effect'

/** Her bow flares up. */
export default (
  <Effect name="ZhuQueMuzzle" turned pieces={[star(1.8, ['#FFB02E', '#E8452F'], 0.16, { points: 8 })]}>
    <Strewn
      name="Flames"
      picture="flame"
      color="#FF8C33"
      ahead={30}
      count={10}
      speed={[2.4, 4.4]}
      life={[0.18, 0.3]}
      size={[0.5, 0.8]}
      long={1.2}
    />
  </Effect>
)
