import { Shot, Thing, Trail } from '#prefabs/kit/Effect'

/** It brings back a bone, and life with it. */
export default (
  <Shot
    name="DiYuQuanBullet"
    colors={['#8BEA6B', '#2F7536']}
    long={3}
    thing={<Thing name="Bone" kind="bone" colors={['#FFF8EA']} size={1} />}
  >
    <Trail name="Ring" picture="ring" color="#A6F56B" count={7} size={[0.5, 0.8]} />
    <Trail name="Shine" picture="heart" color="#8BEA6B" count={12} size={[0.3, 0.5]} turn={[-15, 15]} />
    <Trail name="Glow" picture="" color="#C8FFA8" count={10} size={[0.6, 0.9]} />
    <Trail name="Smoke" color="#FFFFFF" count={6} />
  </Shot>
)
