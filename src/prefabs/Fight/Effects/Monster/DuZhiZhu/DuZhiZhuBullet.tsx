import { Shot, Trail } from '#prefabs/kit/Effect'

/** Venom on a thread. */
export default (
  <Shot name="DuZhiZhuBullet" head="Glow" colors={['#A86BD8', '#4A2470', '#B8FF8A']} long={4}>
    <Trail name="GlowAdd" picture="bubble" color="#9BE05C" />
  </Shot>
)
