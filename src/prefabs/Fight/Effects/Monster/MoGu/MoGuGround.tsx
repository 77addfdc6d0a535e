import { Dust, Effect, wave } from '#prefabs/kit/Effect'

/** A small one has landed. */
export default (
  <Effect name="MoGuGround" pieces={[wave(1.2, '#D9A05A', 0.3)]}>
    <Dust color="#FFF1D6" count={7} size={[0.2, 0.32]} speed={[0.6, 1]} />
  </Effect>
)
