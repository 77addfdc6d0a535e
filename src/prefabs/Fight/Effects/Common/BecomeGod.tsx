import { Effect, light, Rising, star, wave } from '#prefabs/kit/Effect'

/** A relic makes a hero greater than all others. */
export default (
  <Effect
    name="BecomeGod"
    pieces={[
      wave(1, '#FFC53A', 0.9, { fill: 0.3, width: 0.04 }),
      light(0.4, 1.1, ['#FFE27A', '#FFC53A'], 0.85),
      star(0.7, ['#FFD23F', '#F58A1E'], 0.3, { points: 12, delay: 0.45, from: 0.2, y: 0.15 }),
    ]}
  >
    <Rising name="Ground01" color="#FFE9A8" count={12} size={[0.07, 0.12]} />
  </Effect>
)
