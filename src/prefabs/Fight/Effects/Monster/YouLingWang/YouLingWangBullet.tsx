import { Shot, Trail } from '#prefabs/kit/Effect'

/** Cold fire. */
export default (
  <Shot name="YouLingWangBullet" head="Inner" tail="Outer" colors={['#9FC4FF', '#4A5AA8', '#FFFFFF']} long={4}>
    <Trail name="CenterLocal" picture="flame" color="#BFD8FF" count={12} size={[0.3, 0.5]} turn={[-15, 15]} />
    <Trail name="GlowAB" color="#FFFFFF" count={5} />
  </Shot>
)
