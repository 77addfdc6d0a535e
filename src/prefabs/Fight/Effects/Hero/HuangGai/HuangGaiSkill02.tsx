import { HuangGaiSkill02 } from '#fight/effects/variants'
import { Dust, Effect, track } from '#prefabs/kit/Effect'

/** Both rods sweep all away before him. */
export default (
  <Effect
    name="HuangGaiSkill02"
    player={HuangGaiSkill02}
    pieces={[
      {
        shape: { make: 'effectFan', color: '#FFB52E', edge: '#D9541E', angle: 100 },
        material: 'flat',
        ground: true,
        size: 3,
        moves: { scale: track([0, 0.3], [0.25, 0.95], [0.5, 1]), opacity: track([0, 255], [0.3, 230], [0.5, 0]) },
      },
    ]}
  >
    <Dust color="#F3E2C0" count={16} from={0.6} size={[0.3, 0.5]} speed={[2, 3.6]} />
  </Effect>
)
