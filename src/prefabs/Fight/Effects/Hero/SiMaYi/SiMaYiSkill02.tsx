import { Effect, Sparks, star, track, wave } from '#prefabs/kit/Effect'

const BURSTS = 0.667 // s

/** An eye opens over them, and then it strikes. */
export default (
  <Effect
    name="SiMaYiSkill02"
    pieces={[
      {
        shape: { make: 'effectRing', color: '#8E54DE', fill: 0.3 },
        ground: true,
        moves: { scale: track([0, 0.5], [0.2, 1]), opacity: track([0, 255], [BURSTS, 255], [0.9, 0]) },
      },
      wave(1.1, '#BFA6F5', 0.4, { delay: BURSTS, fill: 0.3 }),
      star(0.9, ['#8E54DE', '#33206B'], 0.3, { delay: BURSTS, points: 13 }),
      {
        shape: { make: 'effectSign', kind: 'eye', color: '#FFF1C9', edge: '#33206B', core: '#FFC53A' },
        size: 0.7,
        y: 0.2,
        moves: {
          scaleY: track([0, 0.02], [0.18, 0.02], [0.32, 1.1], [0.4, 1]),
          scaleX: track([0, 0], [0.15, 1]),
          opacity: track([0, 255], [BURSTS, 255], [BURSTS + 0.08, 0]),
        },
      },
    ]}
  >
    <Sparks color="#D9C2FF" delay={BURSTS} count={14} size={[0.07, 0.12]} speed={[0.8, 1.5]} life={[0.3, 0.5]} />
  </Effect>
)
