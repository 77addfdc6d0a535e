import { Effect, Sparks, star, wave } from '#prefabs/kit/Effect'

/** The snowball bursts. */
export default (
  <Effect
    name="GuanYinpingExp"
    pieces={[wave(1, '#5FB8F5', 0.4, { fill: 0.3 }), star(0.6, ['#A9E2FF', '#3E8BE0', '#FFFFFF'], 0.2, { points: 6 })]}
  >
    <Sparks picture="snow" color="#FFFFFF" count={8} size={[0.1, 0.18]} speed={[0.7, 1.2]} life={[0.3, 0.5]} />
  </Effect>
)
