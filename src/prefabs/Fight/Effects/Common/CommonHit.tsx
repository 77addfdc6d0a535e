import { Effect, pop, Strewn } from '#prefabs/kit/Effect'

export default (
  <Effect
    name="CommonHit"
    pieces={[{ shape: { make: 'effectStar', color: '#FF9A2E', rim: '#D9541E' }, size: 1.5, moves: pop(0.16) }]}
  >
    <Strewn
      name="Sparks"
      picture="star"
      color="#FFE28A"
      count={5}
      life={[0.2, 0.32]}
      size={[0.14, 0.26]}
      speed={[3, 5]}
    />
  </Effect>
)
