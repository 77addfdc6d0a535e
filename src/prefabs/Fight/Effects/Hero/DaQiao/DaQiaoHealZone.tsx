import { Effect, Rising, Strewn, track } from '#prefabs/kit/Effect'

/** Spring begins around her. */
export default (
  <Effect
    name="DaQiaoHealZone"
    loop
    pieces={[
      {
        shape: { make: 'effectWhirl', color: '#FF7FA5', ground: '#8BE05C', fill: 0.5, winds: 120, arms: 6 },
        ground: true,
        moves: { rotY: track([0, 0], [0.6, -60]) },
      },
    ]}
  >
    <Strewn
      name="Petals"
      picture="petal"
      color="#FFB3CB"
      keeps
      count={16}
      from={0.45}
      up={0}
      speed={[0.3, 0.6]}
      life={[0.5, 0.9]}
      size={[0.07, 0.12]}
    />
    <Rising picture="heart" color="#A6F56B" keeps count={8} from={0.4} size={[0.08, 0.13]} speed={[0.4, 0.7]} />
  </Effect>
)
