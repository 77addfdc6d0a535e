import { Effect, Strewn } from '#prefabs/kit/Effect'

/** Sweet rain on a piece of ground. */
export default (
  <Effect name="LordHealArea" pieces={[{ shape: { make: 'effectRing', color: '#5FD96A' }, ground: true }]}>
    <Strewn
      name="Rain"
      picture="drop"
      color="#9BF0C0"
      keeps
      count={16}
      y={0.9}
      from={0.45}
      flat
      life={[0.35, 0.45]}
      size={[0.05, 0.08]}
      falls={1.2}
      turn={0}
    />
    <Strewn
      name="Hearts"
      picture="heart"
      color="#8BEA6B"
      keeps
      count={5}
      from={0.4}
      cone={0}
      speed={0.3}
      life={[0.6, 0.9]}
      size={[0.06, 0.1]}
      turn={[-15, 15]}
    />
  </Effect>
)
