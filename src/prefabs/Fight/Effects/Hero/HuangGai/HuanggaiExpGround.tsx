import { Dust, Effect, Stones, star, wave } from '#prefabs/kit/Effect'

/** He smashes the ground. */
export default (
  <Effect
    name="HuanggaiExpGround"
    pieces={[wave(1, '#F58A1E', 0.4, { fill: 0.3 }), star(0.5, ['#FFC53A', '#B4540F'], 0.22, { points: 11 })]}
  >
    <Dust color="#F3E2C0" from={0.3} size={[0.12, 0.2]} speed={[0.4, 0.8]} />
    <Stones color="#A8794A" count={7} />
  </Effect>
)
