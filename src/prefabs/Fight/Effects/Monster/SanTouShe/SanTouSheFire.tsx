import { SanTouSheFire } from '#fight/effects/variants'
import { Strewn } from '#prefabs/kit/Effect'
import { Breath } from '#prefabs/kit/effect/Breath'

/** One of its three heads spits fire. */
export default (
  <Breath
    name="SanTouSheFire"
    player={SanTouSheFire}
    form="jet"
    colors={['#C7372F', '#FF8A2A']}
    names={['Smoke', 'Particle']}
    size={1.7}
  >
    <Strewn name="GlowAB" picture="" color="#FF7A1E" keeps count={8} life={0.2} size={[1, 1.3]} />
    <Strewn name="Glow" picture="burst" color="#FFE14A" keeps count={10} life={0.12} size={[0.7, 1]} />
  </Breath>
)
