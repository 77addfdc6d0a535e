import { Shot, Trail } from '#prefabs/kit/Effect'

/** A stolen moment. */
export default (
  <Shot name="ShiGuangJingLingBullet" head="Glow" colors={['#8FD8FF', '#3E6FB8', '#FFF1C9']} long={3}>
    <Trail name="GlowAB" picture="ring" color="#DDF3FF" size={[0.25, 0.4]} />
  </Shot>
)
