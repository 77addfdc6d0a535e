import { Still } from '#fight/effects/Still'
import { Effect, Strewn, track } from '#prefabs/kit/Effect'

/** Water rises where he comes down. */
export default (
  <Effect
    name="ShaWuJingSkill"
    turned
    pieces={[
      {
        shape: { make: 'effectFan', color: '#58B7F2', edge: '#2C74C9', core: '#FFFFFF', angle: 120 },
        material: 'flat',
        ground: true,
        turn: 0,
        size: 0.5,
        moves: { scale: track([0, 0.2], [0.22, 0.95], [0.5, 1]), opacity: track([0, 255], [0.3, 230], [0.5, 0]) },
      },
    ]}
  >
    <node name="Around">
      <Still />
      <Strewn
        picture="drop"
        color="#8FD4FF"
        count={26}
        from={0.3}
        up={40}
        speed={[0.8, 1.5]}
        falls={0.35}
        life={[0.5, 0.8]}
        size={[0.05, 0.09]}
        turn={0}
      />
    </node>
  </Effect>
)
