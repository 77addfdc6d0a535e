import { Effect, Strewn } from '#prefabs/kit/Effect'

/** The fuse burns. */
export default (
  <Effect name="ZiBaoZhaDanFire">
    <Strewn name="Glow" picture="" color="#FF8C33" keeps count={8} life={[0.2, 0.3]} size={[0.9, 1.2]} />
    <Strewn name="Glow1" picture="burst" color="#FFE14A" keeps count={12} life={[0.1, 0.16]} size={[0.5, 0.8]} />
    <Strewn name="Fire" color="#FFF1A8" keeps count={16} life={[0.2, 0.35]} size={[0.2, 0.35]} speed={[1, 2]} />
    <Strewn
      name="Fire-High"
      picture="spark"
      color="#FF9A2E"
      keeps
      count={10}
      life={[0.2, 0.3]}
      size={[0.3, 0.5]}
      speed={[1.5, 2.5]}
    />
  </Effect>
)
