import { Shot, Trail } from '#prefabs/kit/Effect'

export default (
  <Shot name="HuoFuBullet" head="Glow" tail="GlowAB" colors={['#FF9A2E', '#C7372F', '#FFF1A8']} long={3}>
    <Trail name="Glow1-High" picture="flame" color="#FFB02E" count={14} size={[0.3, 0.5]} turn={[-20, 20]} />
  </Shot>
)
