import { Effect, mark, Strewn } from '#prefabs/kit/Effect'

/** Burning ground. */
export default (
  <Effect name="FireArea" pieces={[mark('#FF7A1E')]} loop>
    <Strewn
      picture="flame"
      color="#FF7A1E"
      keeps
      count={18}
      from={0.4}
      up={0}
      speed={[0.2, 0.4]}
      life={[0.4, 0.6]}
      size={[0.2, 0.34]}
      turn={[-12, 12]}
    />
  </Effect>
)
