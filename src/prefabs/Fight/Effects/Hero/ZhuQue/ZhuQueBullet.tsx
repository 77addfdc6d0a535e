import { Shot, Trail } from '#prefabs/kit/Effect'

/** A feather of fire. */
export default (
  <Shot name="ZhuQueBullet" body="ParticleGlow" head="Conus" tail="ShockWave" colors={['#FF7A1E', '#B4231F']}>
    <Trail name="Trail-High" picture="flame" color="#FFB02E" count={18} size={[0.35, 0.6]} turn={[-20, 20]} />
  </Shot>
)
