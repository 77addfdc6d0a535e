import { Effect, Strewn, track } from '#prefabs/kit/Effect'

/** And holds it open: water streams up from her trident. */
export default (
  <Effect
    name="NaJiaSkill02ExpLoop"
    loop
    pieces={[
      {
        shape: { make: 'effectStar', color: '#7FD8FF', edge: '#2C74C9', core: '#FFFFFF', points: 12 },
        size: 1.5,
        spins: 100,
        moves: { scale: track([0, 1], [0.15, 1.18], [0.3, 1], [0.45, 1.18], [0.6, 1]) },
      },
    ]}
  >
    <Strewn
      name="Rise"
      picture="drop"
      color="#8FDBFF"
      keeps
      count={40}
      from={0.35}
      up={6}
      speed={[7, 10]}
      life={[0.3, 0.5]}
      size={[0.35, 0.6]}
      turn={0}
    />
  </Effect>
)
