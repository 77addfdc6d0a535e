import { Shot, Thing, Trail } from '#prefabs/kit/Effect'

/** A piece of itself. */
export default (
  <Shot
    name="ShiGuaiBullet"
    body="Rock"
    tail="Glow"
    colors={['#C9BBA8', '#8A7B6A']}
    long={2}
    thing={<Thing name="RockInner" kind="stone" colors={['#9A9AAE', '#D6D6E2']} />}
  >
    <Trail name="GlowAB" picture="stone" color="#A8A8B8" count={7} size={[0.1, 0.2]} falls={1} />
  </Shot>
)
