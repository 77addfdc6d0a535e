import { Status, Strewn, Veil } from '#prefabs/kit/Effect'

/** Green bubbles rise from whoever is poisoned. */
export default (
  <Status name="Poison">
    <Veil name="Smoke" color="#8BE05C" alpha={0.13} />
    <Strewn
      name="Line-High"
      picture="bubble"
      color="#6FCF3F"
      keeps
      count={9}
      from={0.34}
      up={10}
      speed={[0.4, 0.8]}
      life={[0.5, 0.8]}
      size={[0.13, 0.26]}
      turn={0}
    />
  </Status>
)
