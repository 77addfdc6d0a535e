import { Dust, Effect, wave } from '#prefabs/kit/Effect'

/** The ground shakes around a blow. */
export default (
  <Effect
    name="WarriorImpact"
    pieces={[wave(1, '#FFC53A', 0.4, { fill: 0.3 }), wave(0.8, '#FFF6E2', 0.4, { width: 0.03, delay: 0.08 })]}
  >
    <Dust color="#F3E2C0" from={0.3} size={[0.14, 0.24]} speed={[0.4, 0.8]} />
  </Effect>
)
