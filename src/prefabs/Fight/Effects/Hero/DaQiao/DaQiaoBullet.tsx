import { Shot, Trail } from '#prefabs/kit/Effect'

/** She blows a kiss. */
export default (
  <Shot name="DaQiaoBullet" head="Glow" tail="PlasmaWorld" colors={['#FF8FB0', '#D9467A']} long={4}>
    <Trail name="Plasma-High" picture="heart" color="#FFC9D8" />
    <Trail name="ElectricArcs-High" picture="spark" color="#FFF6E2" count={6} size={[0.3, 0.5]} />
  </Shot>
)
