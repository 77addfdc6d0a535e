import { Effect, star } from '#prefabs/kit/Effect'

export default (
  <Effect name="GuanYinpingMuzzle" pieces={[star(1, ['#8FDBFF', '#3E8BE0', '#FFFFFF'], 0.14, { points: 6 })]} />
)
