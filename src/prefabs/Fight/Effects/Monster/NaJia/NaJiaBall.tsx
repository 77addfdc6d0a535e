import { curve, Effect, omen, Strewn, track } from '#prefabs/kit/Effect'

const FALLS = 1.32 // s after which it comes down
const LANDS = 1.52
const faint = curve([0, 0], [0.5, 0.3], [1, 0])

/** A ball of water rises, hangs there, and comes down. It will burst twice as wide as it is. */
export default (
  <Effect
    name="NaJiaBall"
    high
    pieces={[
      ...omen(LANDS, 2),
      {
        name: 'Sphere',
        shape: { make: 'effectHeavy', kind: 'bubble' },
        material: 'thing',
        moves: {
          scale: track([0, 0.1], [0.3, 0.9], [0.5, 1.05], [0.7, 0.95], [0.95, 1.04], [FALLS - 0.06, 1.1]),
          scaleY: track([0, 0.1], [0.3, 1], [0.55, 0.94], [0.75, 1.06], [FALLS - 0.06, 0.9], [FALLS + 0.05, 1.35]),
        },
      },
    ]}
  >
    <Strewn
      name="Glow"
      picture="drop"
      color="#BFEAFF"
      keeps
      count={16}
      from={0.6}
      life={[0.3, 0.5]}
      size={[0.1, 0.18]}
      falls={0.4}
      turn={0}
    />
    <Strewn
      name="GlowAB"
      picture=""
      color="#8FDBFF"
      keeps
      count={6}
      from={0.02}
      life={0.4}
      size={[1.3, 1.5]}
      alpha={faint}
    />
    <Strewn name="GlowCenter" picture="ring" color="#FFFFFF" keeps count={4} from={0.1} life={0.5} size={[0.9, 1.2]} />
    <Strewn
      name="GlowOuter"
      picture="bubble"
      color="#DDF5FF"
      keeps
      count={8}
      from={0.4}
      life={0.5}
      size={[0.08, 0.16]}
    />
  </Effect>
)
