import { Status, Strewn, Veil } from '#prefabs/kit/Effect'

/** Green bubbles rise from whoever is poisoned. */
export default (
  <Status name="Poison">
    <Veil name="Smoke" color="#8BE05C" />
    <Strewn
      name="Line-High"
      picture="bubble"
      color="#3F9A2E"
      keeps
      count={11}
      from={0.42}
      up={6}
      speed={[0.5, 0.9]}
      life={[0.5, 0.8]}
      size={[0.2, 0.38]}
      turn={0}
    />
  </Status>
)
