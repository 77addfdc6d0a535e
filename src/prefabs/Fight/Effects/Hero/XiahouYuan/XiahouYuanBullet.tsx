import { Shot, Thing, Trail } from '#prefabs/kit/Effect'

export default (
  <Shot
    name="XiahouYuanBullet"
    body="Bullet"
    colors={['#7CC4FF', '#2558A8']}
    thing={<Thing kind="arrow" colors={['#3E86E0', '#FFFFFF']} size={1} />}
  >
    <Trail name="Trail-High" picture="spark" color="#DDF0FF" count={8} size={[0.3, 0.5]} />
  </Shot>
)
