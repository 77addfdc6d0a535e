import { Shot, Trail } from '#prefabs/kit/Effect'

export default (
  <Shot name="DuTengHuaBullet" head="Glow" tail="PlasmaWorld" colors={['#8BE05C', '#2F7536', '#F6FFC9']} long={3}>
    <Trail name="Plasma" picture="petal" color="#B8F08A" />
  </Shot>
)
