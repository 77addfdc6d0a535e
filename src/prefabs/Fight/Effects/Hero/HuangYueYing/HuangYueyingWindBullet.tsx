import { Shot, Trail } from '#prefabs/kit/Effect'

/** A whirlwind goes through them all. */
export default (
  <Shot name="HuangYueyingWindBullet" head="Outer" colors={['#A9F0DC', '#1FA88E', '#FFFFFF']} long={2.5}>
    <Trail name="Center-High" picture="ring" color="#D6FFF3" count={16} size={[0.5, 0.8]} life={[0.3, 0.45]} />
    <Trail name="Inner-High" picture="petal" color="#7BE0C6" count={8} from={0.4} />
    <Trail name="ParticleLocal-High" picture="spark" color="#FFFFFF" count={8} from={0.5} size={[0.3, 0.5]} />
  </Shot>
)
