import { Effect, Strewn, track } from '#prefabs/kit/Effect'

const SHUT = 0.35 // s

/** Thorns close around him, and a skull looks out. */
export default (
  <Effect
    name="MoXieCurse"
    pieces={[
      {
        shape: { make: 'effectShield', color: '#B45AE8', edge: '#3A1650' },
        size: 0.62,
        moves: {
          scale: track([0, 2], [SHUT, 0.95], [SHUT + 0.06, 1.05], [1, 1]),
          rotZ: track([0, -120], [SHUT, 0], [1, 20]),
          opacity: track([0, 0], [0.1, 255], [0.85, 255], [1.1, 0]),
        },
      },
      {
        shape: { make: 'effectSign', kind: 'skull', color: '#E9D2FF', edge: '#3A1650', core: '#3A1650' },
        size: 0.3,
        moves: {
          scale: track([0, 0], [SHUT, 0], [SHUT + 0.1, 1.2], [SHUT + 0.18, 1]),
          y: track([0, 0], [SHUT, 0], [1.1, 0.12]),
          opacity: track([0, 255], [0.85, 255], [1.1, 0]),
        },
      },
    ]}
  >
    <Strewn
      picture="drop"
      color="#9BE05C"
      delay={SHUT}
      count={8}
      from={0.2}
      speed={[0.4, 0.8]}
      falls={0.3}
      size={[0.05, 0.09]}
      turn={0}
    />
  </Effect>
)
