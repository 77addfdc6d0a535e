import { Dust, Effect, wave } from '#prefabs/kit/Effect'

/** Something heavy has come down. */
export default (
  <Effect name="GroundSmoke" pieces={[wave(1.3, '#B98A5A', 0.4)]}>
    <Dust color="#F3E2C0" />
  </Effect>
)
