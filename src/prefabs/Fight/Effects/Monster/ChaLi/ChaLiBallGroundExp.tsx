import { crack, Dust, Effect, Sparks, Stones, star, track, wave } from '#prefabs/kit/Effect'

const LANDS = 0.13 // s
const HIGH = 0.76 // of its width, as the player sees it
const falling = { material: 'thing', size: 0.9 } as const
const dive = { y: track([0, HIGH], [LANDS, 0.1]), scale: track([0, 1], [LANDS + 0.02, 1], [LANDS + 0.08, 0]) }

/** The wheel strikes, and two rings run from it. */
export default (
  <Effect
    name="ChaLiBallGroundExp"
    pieces={[
      crack(0.98, '#FF5A4A', '#5A1A3A', 0.7, LANDS),
      {
        shape: { make: 'effectHeavy', kind: 'wheel' },
        ...falling,
        moves: { ...dive, rotZ: track([0, 0], [LANDS, -200]) },
      },
      { shape: { make: 'effectHeavy', kind: 'mask' }, ...falling, moves: dive },
      wave(1.25, '#FF5A4A', 0.5, { own: 'YuanHuan04', delay: LANDS }),
      wave(1, '#FF5A4A', 0.5, { own: 'YuanHuan05', delay: LANDS + 0.08 }),
      star(1.15, ['#FF4F7E', '#8E1D4A'], 0.3, { points: 13, delay: LANDS }),
    ]}
  >
    <Stones color="#8A5A6E" delay={LANDS} count={12} />
    <Sparks color="#FFE14A" delay={LANDS} count={12} size={[0.08, 0.14]} speed={[1.2, 2]} life={[0.35, 0.6]} />
    <Dust color="#F3D2C0" delay={LANDS} from={0.35} size={[0.12, 0.2]} speed={[0.5, 0.9]} />
  </Effect>
)
