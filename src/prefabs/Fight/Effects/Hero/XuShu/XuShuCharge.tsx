import { Effect, Sparks, wave } from '#prefabs/kit/Effect'

export default (
  <Effect name="XuShuCharge" pieces={[wave(1.6, '#FF8C33', 0.45, { from: 1, width: 0.05 })]}>
    <Sparks color="#FFB347" count={10} />
  </Effect>
)
