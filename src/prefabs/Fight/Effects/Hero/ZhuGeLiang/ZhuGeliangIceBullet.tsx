import { Shot, Thing, Trail } from '#prefabs/kit/Effect'

/** A splinter of ice. */
export default (
  <Shot
    name="ZhuGeliangIceBullet"
    head="Sphere"
    tail="Dark"
    colors={['#8FDBFF', '#3E8BE0', '#FFFFFF']}
    thing={<Thing name="Sphere" kind="shard" colors={['#8FD4FF', '#FFFFFF']} size={0.9} />}
    long={3}
  >
    <Trail name="Trail-High" picture="snow" color="#FFFFFF" count={16} size={[0.16, 0.28]} from={0.2} />
    <Trail name="Glow" picture="star" color="#BFEAFF" count={8} />
  </Shot>
)
