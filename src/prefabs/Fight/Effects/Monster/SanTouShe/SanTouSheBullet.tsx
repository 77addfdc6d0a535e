import { Shot, Trail } from '#prefabs/kit/Effect'

/** It spits. */
export default (
  <Shot
    name="SanTouSheBullet"
    body="Object"
    head="Glow"
    tail="GlowAB"
    colors={['#9BE05C', '#2F6E3A', '#FFF1A8']}
    long={3}
  >
    <Trail name="CenterLocal-High" picture="bubble" color="#B8F08A" count={8} />
    <Trail name="Glow1-High" picture="drop" color="#6FCF3F" count={6} falls={0.6} turn={0} />
    <Trail name="Smoke-High" picture="puff" color="#DDF5C0" count={5} size={[0.25, 0.4]} turn={[-30, 30]} />
  </Shot>
)
