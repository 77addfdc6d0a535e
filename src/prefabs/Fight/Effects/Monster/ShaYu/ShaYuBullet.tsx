import { Shot, Strewn } from '#prefabs/kit/Effect'

/** A mouthful of water. */
export default (
  <Shot name="ShaYuBullet" body="Bullet" color="#58B7F2" rim="#2C74C9" core="#EAF8FF" tail={3}>
    <Strewn
      name="Drops"
      picture="drop"
      color="#A9DEFF"
      keeps
      behind
      count={12}
      life={[0.25, 0.4]}
      size={[0.14, 0.26]}
      falls={1}
      turn={0}
    />
  </Shot>
)
