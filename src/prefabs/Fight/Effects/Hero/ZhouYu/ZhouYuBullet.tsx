import { Shot, Trail } from '#prefabs/kit/Effect'

/** A note of fire. */
export default (
  <Shot name="ZhouYuBullet" head="Glow" tail="PlasmaWorld" colors={['#FF6A3D', '#B4231F']} long={4}>
    <Trail name="Plasma-High" picture="flame" color="#FFB02E" />
    <Trail name="ElectricArcs-High" picture="spark" color="#FFF6E2" count={6} size={[0.3, 0.5]} />
  </Shot>
)
