import { Shot, Trail } from '#prefabs/kit/Effect'

export default (
  <Shot
    name="ZhuQueBulletSimple"
    body="Arrow"
    head="ParticleGlow"
    tail="Conus"
    colors={['#FF9A2E', '#C7372F']}
    long={4}
  >
    <Trail name="ShockWave" picture="spark" color="#FFE14A" count={8} size={[0.3, 0.5]} />
  </Shot>
)
