import { Effect, light, Rising, wave } from '#prefabs/kit/Effect'

/** Light falls on a fallen hero. */
export default (
  <Effect
    name="TianShiEffect1"
    pieces={[
      wave(1, '#FFD23F', 1.2, { from: 0.7, fill: 0.35, width: 0.04 }),
      light(0.62, 2.2, ['#FFF1B8', '#FFD23F'], 1.2),
    ]}
  >
    <Rising
      picture="petal"
      color="#FFFFFF"
      count={12}
      from={0.3}
      size={[0.08, 0.14]}
      speed={[0.4, 0.8]}
      life={[0.7, 1.1]}
    />
  </Effect>
)
