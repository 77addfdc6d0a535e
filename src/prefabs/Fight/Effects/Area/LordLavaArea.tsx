import { Effect, mark, Strewn } from '#prefabs/kit/Effect'

/** The ground melts. */
export default (
  <Effect name="LordLavaArea" pieces={[mark('#FF5A2E')]} loop>
    <Strewn
      picture="flame"
      color="#FF7A1E"
      keeps
      count={30}
      from={0.42}
      up={0}
      speed={[0.15, 0.3]}
      life={[0.4, 0.6]}
      size={[0.1, 0.17]}
      turn={[-12, 12]}
    />
  </Effect>
)
