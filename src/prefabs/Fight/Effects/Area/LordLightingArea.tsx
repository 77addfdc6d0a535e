import { Effect, mark, Strewn } from '#prefabs/kit/Effect'

/** A storm stands over a piece of ground. */
export default (
  <Effect name="LordLightingArea" pieces={[mark('#8E54DE')]} loop>
    <Strewn
      picture="bolt"
      color="#7A5BFF"
      keeps
      count={12}
      from={0.45}
      flat
      y={0.04}
      life={[0.1, 0.2]}
      size={[0.12, 0.2]}
    />
  </Effect>
)
