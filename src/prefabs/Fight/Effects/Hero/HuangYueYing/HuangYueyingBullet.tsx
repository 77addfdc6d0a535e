import { Shot, Trail } from '#prefabs/kit/Effect'

/** A spark from her machines. */
export default (
  <Shot name="HuangYueyingBullet" head="Glow" tail="PlasmaWorld" colors={['#4FD3B4', '#0F6B5F']} long={4}>
    <Trail name="Plasma-High" picture="bolt" color="#A9FFE8" />
    <Trail name="ElectricArcs-High" picture="spark" color="#FFF6E2" count={6} size={[0.3, 0.5]} />
  </Shot>
)
