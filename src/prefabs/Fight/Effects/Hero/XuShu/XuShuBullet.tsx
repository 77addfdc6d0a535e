import { Shot, Trail } from '#prefabs/kit/Effect'

/** Burning ink. */
export default (
  <Shot name="XuShuBullet" head="CenterGlow" tail="Darkness" colors={['#7A4BD0', '#3D2470', '#FFB347']}>
    <Trail name="Glow" picture="flame" color="#FF8C33" count={16} size={[0.3, 0.5]} turn={[-20, 20]} />
    <Trail name="Ring" picture="dot" color="#3D2470" count={8} size={[0.14, 0.24]} from={0.2} />
    <Trail name="Lightning-High" color="#FFE9A8" count={5} />
  </Shot>
)
