import { Status, Strewn, Veil } from '#prefabs/kit/Effect'

/** Red drops fall. */
export default (
  <Status name="Bleed">
    <Veil name="Glow" color="#E8452F" alpha={0.08} />
    <Strewn
      name="Blood"
      picture="drop"
      color="#D92A2A"
      keeps
      count={10}
      from={0.42}
      speed={[0.1, 0.4]}
      life={[0.35, 0.55]}
      size={[0.2, 0.32]}
      falls={0.5}
      turn={0}
    />
  </Status>
)
