import { Shot, Trail } from '#prefabs/kit/Effect'

export default (
  <Shot name="KuLouFaShiBullet" head="Glow" colors={['#B48CFF', '#4B2590', '#E6FFB0']} long={3}>
    <Trail name="GlowAB1-High" color="#D9BFFF" />
  </Shot>
)
