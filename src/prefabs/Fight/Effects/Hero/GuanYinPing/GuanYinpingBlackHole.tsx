import { Effect, Strewn, track } from '#prefabs/kit/Effect'

/** The ground itself is drawn into a whirl. */
export default (
  <Effect
    name="GuanYinpingBlackHole"
    loop
    pieces={[
      { shape: { make: 'effectRing', color: '#8E54DE', fill: 0.12, dashes: 0 }, ground: true },
      {
        shape: { make: 'effectWhirl', color: '#8E54DE', ground: '#2A1650', fill: 0.55, core: '#140A28', winds: 260 },
        ground: true,
        moves: { rotY: track([0, 0], [0.5, 90]) },
      },
    ]}
  >
    <Strewn
      name="Outter"
      color="#E4D2FF"
      keeps
      count={40}
      flat
      from={0.48}
      speed={-0.9}
      life={0.45}
      size={[0.02, 0.045]}
      y={0.1}
    />
  </Effect>
)
