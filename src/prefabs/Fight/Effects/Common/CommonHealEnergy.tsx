import { Effect, Rising, wave } from '#prefabs/kit/Effect'

export default (
  <Effect name="CommonHealEnergy" pieces={[wave(1.2, '#FFD23F', 0.45, { from: 0.5, fill: 0.25 })]}>
    <Rising picture="bolt" color="#FFD23F" size={[0.26, 0.38]} />
  </Effect>
)
