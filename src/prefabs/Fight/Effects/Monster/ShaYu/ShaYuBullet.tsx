import { Shot, Trail } from '#prefabs/kit/Effect'

/** A mouthful of water. */
export default (
  <Shot name="ShaYuBullet" body="Bullet" colors={['#58B7F2', '#2C74C9', '#EAF8FF']} long={3}>
    <Trail picture="drop" color="#A9DEFF" falls={1} turn={0} />
  </Shot>
)
