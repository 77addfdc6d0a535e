import { Effect, Strewn } from '#prefabs/kit/Effect'

/** The fuse burns green. */
export default (
  <Effect name="ZiBaoDuDanFire">
    <Strewn name="Glow" picture="" color="#6FCF3F" keeps count={8} life={[0.2, 0.3]} size={[0.9, 1.2]} />
    <Strewn name="Glow1" picture="burst" color="#C8F57A" keeps count={12} life={[0.1, 0.16]} size={[0.5, 0.8]} />
    <Strewn name="Fire" color="#F6FFC9" keeps count={16} life={[0.2, 0.35]} size={[0.2, 0.35]} speed={[1, 2]} />
    <Strewn
      name="Fire-High"
      picture="spark"
      color="#8BE05C"
      keeps
      count={10}
      life={[0.2, 0.3]}
      size={[0.3, 0.5]}
      speed={[1.5, 2.5]}
    />
  </Effect>
)
