import { curve, Effect, Strewn } from '#prefabs/kit/Effect'

/** Whoever strikes it now strikes a shell. */
export default (
  <Effect name="LuoGuaiGlow">
    <Strewn
      name="Shell"
      picture="bubble"
      color="#B48CFF"
      keeps
      count={5}
      from={0}
      life={0.5}
      size={1.05}
      turn={0}
      y={0.42}
      grows={curve([0, 0.96], [0.5, 1], [1, 0.98])}
      alpha={curve([0, 0], [0.3, 0.75], [0.7, 0.75], [1, 0])}
    />
    <Strewn name="Glitter" color="#FFF1C9" keeps count={4} from={0.45} y={0.42} life={[0.4, 0.6]} size={[0.1, 0.18]} />
  </Effect>
)
