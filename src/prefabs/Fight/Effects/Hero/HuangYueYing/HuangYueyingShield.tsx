import { curve, Status, Strewn } from '#prefabs/kit/Effect'

/** A bubble of jade. */
export default (
  <Status name="HuangYueyingShield">
    <Strewn
      name="Particle"
      picture="bubble"
      color="#3FE0C0"
      keeps
      count={5}
      from={0}
      life={0.5}
      size={1.25}
      turn={0}
      grows={curve([0, 0.96], [0.5, 1], [1, 0.98])}
      alpha={curve([0, 0], [0.3, 0.55], [0.7, 0.55], [1, 0])}
    />
  </Status>
)
