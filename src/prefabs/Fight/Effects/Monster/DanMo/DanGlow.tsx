import { Effect, Strewn, Veil } from '#prefabs/kit/Effect'

/** Something lives in this egg. */
export default (
  <Effect name="DanGlow">
    <Veil name="Glow" color="#FFD23F" />
    <Strewn name="Star" color="#FFE98A" keeps count={5} from={0.5} life={[0.4, 0.7]} size={[0.16, 0.28]} speed={0.1} />
  </Effect>
)
