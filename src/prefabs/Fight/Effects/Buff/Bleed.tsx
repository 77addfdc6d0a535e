import { Status, Strewn, Veil } from '#prefabs/kit/Effect'

/** Red drops fall. */
export default (
  <Status name="Bleed">
    <Veil name="Glow" color="#E8452F" alpha={0.08} />
    <Strewn
      name="Blood"
      picture="drop"
      color="#E23A34"
      keeps
      count={8}
      from={0.3}
      speed={[0.1, 0.4]}
      life={[0.35, 0.5]}
      size={[0.14, 0.22]}
      falls={0.5}
      turn={0}
    />
  </Status>
)
