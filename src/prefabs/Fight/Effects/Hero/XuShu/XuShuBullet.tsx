import { Shot, Strewn } from '#prefabs/kit/Effect'

/** Burning ink. */
export default (
  <Shot name="XuShuBullet" color="#7A4BD0" rim="#3D2470" core="#FFB347">
    <Strewn
      name="Glow"
      picture="flame"
      color="#FF8C33"
      keeps
      behind
      count={16}
      life={[0.25, 0.4]}
      size={[0.3, 0.5]}
      turn={[-20, 20]}
    />
  </Shot>
)
