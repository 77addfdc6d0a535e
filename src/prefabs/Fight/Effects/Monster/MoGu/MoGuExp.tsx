import { Effect, Puffs, Strewn, star } from '#prefabs/kit/Effect'

/** A mushroom falls apart into spores. */
export default (
  <Effect name="MoGuExp" pieces={[star(0.9, ['#FFB08A', '#E8503A', '#FFF6E2'], 0.22, { points: 11 })]}>
    <Puffs color="#FFE9D0" count={8} size={[0.3, 0.5]} speed={[0.5, 1]} />
    <Strewn
      picture="dot"
      color="#FF7A5A"
      count={12}
      life={[0.4, 0.7]}
      size={[0.05, 0.1]}
      speed={[0.8, 1.6]}
      falls={0.3}
    />
  </Effect>
)
