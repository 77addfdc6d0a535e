import { Dust, Effect, Stones, star, wave } from '#prefabs/kit/Effect'

/** It leaves a crater, nearly. */
export default (
  <Effect
    name="ZhuGeLiangStoneExp"
    pieces={[wave(1, '#FF8C33', 0.45, { fill: 0.35 }), star(0.8, ['#FFC53A', '#D9541E'], 0.26, { points: 13 })]}
  >
    <Stones color="#C98F4E" />
    <Dust color="#F3E2C0" count={12} from={0.3} size={[0.14, 0.22]} speed={[0.5, 0.9]} />
  </Effect>
)
