import { Shot, Thing, Trail } from '#prefabs/kit/Effect'

/** Dipped in poison. */
export default (
  <Shot
    name="XiahouYuanPoisonBullet"
    body="Bullet"
    colors={['#8BE05C', '#2F7536']}
    thing={<Thing kind="arrow" colors={['#4FAE4A', '#C9FFA8']} size={1} />}
  >
    <Trail name="Trail-High" picture="bubble" color="#8BE05C" />
  </Shot>
)
