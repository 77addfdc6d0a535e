import { Shot, Trail } from '#prefabs/kit/Effect'

/** Burning ink. */
export default (
  <Shot name="XuShuBullet" colors={['#7A4BD0', '#3D2470', '#FFB347']}>
    <Trail name="Glow" picture="flame" color="#FF8C33" count={16} size={[0.3, 0.5]} turn={[-20, 20]} />
  </Shot>
)
