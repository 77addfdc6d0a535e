import { Effect, Strewn, star, wave } from '#prefabs/kit/Effect'

export default (
  <Effect
    name="NaJiaSmallBallExp"
    pieces={[wave(1, '#3FB8E0', 0.45, { fill: 0.35 }), star(0.6, ['#7FD8FF', '#2C74C9', '#FFFFFF'], 0.22)]}
  >
    <Strewn
      picture="drop"
      color="#A9DEFF"
      count={10}
      up={35}
      speed={[1, 1.8]}
      falls={0.5}
      size={[0.08, 0.14]}
      turn={0}
    />
  </Effect>
)
