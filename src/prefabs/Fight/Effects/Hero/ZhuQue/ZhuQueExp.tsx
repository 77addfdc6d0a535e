import { Effect, Strewn, star, wave } from '#prefabs/kit/Effect'

export default (
  <Effect name="ZhuQueExp" pieces={[wave(1, '#FF7A1E', 0.4, { fill: 0.35 }), star(0.6, ['#FF8C33', '#B4231F'], 0.24)]}>
    <Strewn
      picture="flame"
      color="#FF8C33"
      count={9}
      from={0.3}
      up={10}
      speed={[0.6, 1.1]}
      life={[0.35, 0.55]}
      size={[0.16, 0.26]}
      turn={[-15, 15]}
    />
  </Effect>
)
