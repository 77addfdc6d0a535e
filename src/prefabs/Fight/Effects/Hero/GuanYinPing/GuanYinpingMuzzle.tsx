import { Effect, Sparks } from '#prefabs/kit/Effect'

export default (
  <Effect name="GuanYinpingMuzzle">
    <Sparks picture="snow" color="#8FDBFF" flat size={[0.3, 0.5]} speed={[1, 2]} />
  </Effect>
)
