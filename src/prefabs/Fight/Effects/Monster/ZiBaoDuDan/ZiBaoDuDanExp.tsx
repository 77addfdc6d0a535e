import { Effect, Puffs, Strewn, star, wave } from '#prefabs/kit/Effect'

export default (
  <Effect
    name="ZiBaoDuDanExp"
    pieces={[
      wave(1, '#8BE05C', 0.45, { fill: 0.4 }),
      star(0.8, ['#8BE05C', '#2F7536', '#F6FFC9'], 0.28, { points: 11 }),
    ]}
  >
    <Puffs color="#C8F0A0" count={9} delay={0.1} size={[0.18, 0.3]} speed={[0.4, 0.9]} life={[0.5, 0.8]} />
    <Strewn
      picture="bubble"
      color="#6FCF3F"
      count={9}
      up={30}
      life={[0.4, 0.7]}
      size={[0.08, 0.15]}
      speed={[0.8, 1.5]}
      turn={0}
    />
  </Effect>
)
