import { Dust, Effect, star } from '#prefabs/kit/Effect'

export default (
  <Effect name="HuangZhongStoneExp" pieces={[star(0.8, ['#FFC53A', '#D9541E'], 0.18)]}>
    <Dust color="#F3E2C0" count={5} size={[0.14, 0.24]} />
  </Effect>
)
