import { Shot, Trail } from '#prefabs/kit/Effect'

export default (
  <Shot name="ZhuGeliangBullet" body="Arrow" colors={['#FFB52E', '#F07F1E']}>
    <Trail name="Particle" color="#FFE9A8" />
  </Shot>
)
