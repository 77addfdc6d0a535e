import { Effect, wave } from '#prefabs/kit/Effect'

/** Something is about to take another shape. */
export default (
  <Effect name="BecomeHeroRing" pieces={[wave(1.2, '#BF8BFF', 0.5), wave(1.2, '#BF8BFF', 0.5, { delay: 0.25 })]} />
)
