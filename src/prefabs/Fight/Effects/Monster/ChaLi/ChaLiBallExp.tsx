import { Effect, Sparks, star } from '#prefabs/kit/Effect'

/** It dives. */
export default (
  <Effect name="ChaLiBallExp" pieces={[star(1.1, ['#FFE14A', '#FF4F7E'], 0.2, { points: 8 })]}>
    <Sparks picture="spark" color="#FFE9A8" size={[0.1, 0.18]} speed={[0.8, 1.4]} />
  </Effect>
)
