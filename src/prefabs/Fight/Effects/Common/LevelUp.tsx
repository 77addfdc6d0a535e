import { Effect, light, Rising, wave } from '#prefabs/kit/Effect'

/** One star more. */
export default (
  <Effect
    name="LevelUp"
    pieces={[wave(1.4, '#FFD23F', 0.6, { from: 0.4, fill: 0.35 }), light(0.9, 2.4, ['#FFE27A', '#FFC53A'])]}
  >
    <Rising color="#FFE14A" count={10} speed={[1.8, 3.2]} size={[0.24, 0.4]} />
  </Effect>
)
