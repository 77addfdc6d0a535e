import { Effect, Puffs, Sparks, star, wave } from '#prefabs/kit/Effect'

export default (
  <Effect
    name="ZiBaoZhaDanExp"
    pieces={[
      wave(1, '#FF8C33', 0.4, { fill: 0.35 }),
      star(0.85, ['#FF9A2E', '#C7372F'], 0.28, { points: 11 }),
      star(0.55, ['#FFE14A', '#FF8C33'], 0.2, { delay: 0.08, turn: 18 }),
    ]}
  >
    <Puffs color="#CDBFDA" count={8} delay={0.12} size={[0.16, 0.28]} speed={[0.5, 1]} life={[0.35, 0.55]} />
    <Sparks color="#FFE14A" count={9} size={[0.07, 0.13]} speed={[1, 1.8]} />
  </Effect>
)
