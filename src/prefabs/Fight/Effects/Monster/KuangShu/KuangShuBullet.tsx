import { Shot, Thing, Trail } from '#prefabs/kit/Effect'

/** Found in a mine. */
export default (
  <Shot
    name="KuangShuBullet"
    tail="Glow"
    colors={['#E9C48A', '#8A5A2E']}
    long={2}
    thing={<Thing kind="stone" colors={['#7CC4FF', '#FFFFFF']} size={0.6} />}
  >
    <Trail name="GlowAB" color="#DDF0FF" count={8} />
  </Shot>
)
