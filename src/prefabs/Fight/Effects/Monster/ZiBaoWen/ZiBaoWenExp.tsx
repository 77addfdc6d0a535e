import { Effect, Strewn, star, wave } from '#prefabs/kit/Effect'

export default (
  <Effect
    name="ZiBaoWenExp"
    pieces={[wave(1, '#E8452F', 0.4, { fill: 0.4 }), star(0.8, ['#FF7A1E', '#B4231F'], 0.28, { points: 11 })]}
  >
    <Strewn
      picture="flame"
      color="#FF7A1E"
      count={14}
      from={0.35}
      up={8}
      life={[0.4, 0.65]}
      size={[0.16, 0.28]}
      speed={[0.4, 0.8]}
      turn={[-14, 14]}
    />
  </Effect>
)
