import { Effect, omen, Strewn, track } from '#prefabs/kit/Effect'

const HANGS = 1.86 // s until it comes down
const grows = track([0, 0], [0.25, 0.6], [1.5, 1.05], [1.68, 1.3], [HANGS, 1.2])

/** His wheel grows over their heads; on the ground one sees where it will strike. */
export default (
  <Effect
    name="ChaLiBallBig"
    high
    pieces={[
      ...omen(HANGS + 0.14, 4 / 3),
      {
        shape: { make: 'effectHeavy', kind: 'wheel' },
        material: 'thing',
        moves: { scale: grows, rotZ: track([0, 0], [1.4, -900], [HANGS, -1440]) },
      },
      { shape: { make: 'effectHeavy', kind: 'mask' }, material: 'thing', moves: { scale: grows } },
    ]}
  >
    <Strewn name="Light" picture="" color="#FF4F7E" keeps count={10} from={0.1} life={[0.3, 0.4]} size={[0.8, 1]} />
    <Strewn
      name="Ring-High"
      picture="spark"
      color="#FFE14A"
      keeps
      count={26}
      from={0.75}
      speed={-1.7}
      life={0.4}
      size={[0.06, 0.12]}
    />
  </Effect>
)
