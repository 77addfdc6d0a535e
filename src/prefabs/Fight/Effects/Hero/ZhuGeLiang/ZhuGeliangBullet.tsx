import { Shot, Strewn } from '#prefabs/kit/Effect'

export default (
  <Shot name="ZhuGeliangBullet" body="Arrow" color="#FFB52E" rim="#F07F1E">
    <Strewn
      name="Particle"
      picture="star"
      color="#FFE9A8"
      keeps
      behind
      count={12}
      life={[0.2, 0.3]}
      size={[0.2, 0.35]}
    />
  </Shot>
)
