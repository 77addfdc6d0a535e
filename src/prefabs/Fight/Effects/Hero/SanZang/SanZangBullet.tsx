import { Shot, Trail } from '#prefabs/kit/Effect'

/** Light of a lotus. */
export default (
  <Shot name="SanZangBullet" body="Start" head="GlowAB" tail="Glow" colors={['#FFD23F', '#D9781E', '#FFFFFF']} long={3}>
    <Trail name="Trail-High" picture="petal" color="#FFE9A8" />
  </Shot>
)
