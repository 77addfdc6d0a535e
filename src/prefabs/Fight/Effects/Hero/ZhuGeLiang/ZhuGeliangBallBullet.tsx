import { Shot, Trail } from '#prefabs/kit/Effect'

/** A fire ball. */
export default (
  <Shot name="ZhuGeliangBallBullet" colors={['#FF7A1E', '#B4231F', '#FFE14A']} long={3}>
    <Trail name="Particle" picture="flame" color="#FFB02E" count={14} size={[0.35, 0.55]} turn={[-20, 20]} />
  </Shot>
)
