import { Effect, foes, Strewn, track } from '#prefabs/kit/Effect'

const ROUND = 0.3 // s

/** Its arms whirl. They reach four times as far as it is wide. */
export default (
  <Effect
    name="LianXiZhuangSpin"
    loop
    pieces={[
      {
        shape: { make: 'effectRing', color: foes, fill: 0.2 },
        ground: true,
        size: 4,
        moves: { rotY: track([0, 0], [ROUND, 20]) },
      },
      ...[0, 180].map(turn => ({
        shape: { make: 'effectFan', color: '#F0B070', edge: '#A8643A', core: '#FFF8EA', angle: 130 },
        material: 'flat' as const,
        ground: true,
        lift: 0.7,
        size: 1.9,
        moves: { rotY: track([0, turn], [ROUND, turn - 360]) },
      })),
    ]}
  >
    <Strewn
      name="Spin4"
      picture="spark"
      color="#FFE9C0"
      keeps
      flat
      count={20}
      from={0.6}
      speed={[3, 5]}
      life={0.3}
      size={[0.3, 0.5]}
      long={1.6}
      y={0.4}
    />
  </Effect>
)
