import { Shot, Trail } from '#prefabs/kit/Effect'

/** A snowball. */
export default (
  <Shot name="GuanYinpingBulletBlue" colors={['#8FDBFF', '#3E8BE0', '#FFFFFF']} long={3}>
    <Trail name="Glow" picture="snow" color="#DDF5FF" falls={0.2} />
  </Shot>
)
