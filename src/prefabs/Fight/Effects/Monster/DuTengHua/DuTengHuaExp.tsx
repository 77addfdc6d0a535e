import { Effect, Strewn, wave } from '#prefabs/kit/Effect'

/** Venom splashes on the ground. */
export default (
  <Effect name="DuTengHuaExp" pieces={[wave(1, '#8BE05C', 0.4, { fill: 0.4 })]}>
    <Strewn
      picture="drop"
      color="#6FCF3F"
      count={10}
      up={35}
      speed={[1, 1.9]}
      falls={0.5}
      size={[0.08, 0.15]}
      turn={0}
    />
    <Strewn
      picture="bubble"
      color="#B8F08A"
      count={6}
      from={0.3}
      up={6}
      speed={[0.3, 0.6]}
      size={[0.1, 0.18]}
      turn={0}
    />
  </Effect>
)
