import { Shot, Trail } from '#prefabs/kit/Effect'

/** A snowball. */
export default (
  <Shot name="GuanYinpingBulletBlue" head="Glow" tail="Circle" colors={['#8FDBFF', '#3E8BE0', '#FFFFFF']} long={3}>
    <Trail name="Plasma-High" picture="snow" color="#FFFFFF" falls={0.2} />
    <Trail name="ElectricArcs-High" color="#BFEAFF" count={5} />
  </Shot>
)
