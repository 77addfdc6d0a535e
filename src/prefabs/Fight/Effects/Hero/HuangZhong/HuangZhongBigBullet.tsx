import { Shot, Thing, Trail } from '#prefabs/kit/Effect'

/** It goes through them all. */
export default (
  <Shot
    name="HuangZhongBigBullet"
    body="Bullet"
    colors={['#FF8C33', '#C7372F']}
    thing={<Thing kind="arrow" colors={['#C7372F', '#FFC53A']} size={1.4} />}
  >
    <Trail name="Trail" picture="flame" color="#FFB02E" count={16} size={[0.3, 0.5]} turn={[-20, 20]} />
  </Shot>
)
