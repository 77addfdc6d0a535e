import { Shot, Thing, Trail } from '#prefabs/kit/Effect'

export default (
  <Shot
    name="HuangZhongBullet"
    body="Bullet"
    colors={['#FFC53A', '#B4540F']}
    thing={<Thing kind="arrow" colors={['#E8452F', '#FFC53A']} size={1} />}
  >
    <Trail name="Trail-High" color="#FFE9A8" count={8} />
  </Shot>
)
