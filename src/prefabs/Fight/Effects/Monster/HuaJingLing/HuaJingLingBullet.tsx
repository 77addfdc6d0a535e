import { Shot, Trail } from '#prefabs/kit/Effect'

/** A petal for a friend. */
export default (
  <Shot name="HuaJingLingBullet" head="Center" tail="GlowAB" colors={['#FF8FB8', '#C7457E', '#FFFBE0']} long={3}>
    <Trail name="Glow" picture="petal" color="#FFB7D0" count={14} size={[0.35, 0.6]} />
    <Trail name="Glow1" picture="heart" color="#8BEA6B" count={6} size={[0.3, 0.45]} turn={[-15, 15]} />
  </Shot>
)
