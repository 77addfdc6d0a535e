import { Effect, mark, Strewn } from '#prefabs/kit/Effect'

/** A pool of poison. */
export default (
  <Effect name="PoisonArea" pieces={[mark('#6FCF3F')]} loop>
    <Strewn
      picture="bubble"
      color="#4FAE2E"
      keeps
      count={14}
      from={0.4}
      up={0}
      speed={[0.15, 0.3]}
      life={[0.5, 0.8]}
      size={[0.1, 0.2]}
      turn={0}
    />
  </Effect>
)
