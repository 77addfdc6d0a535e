import { Effect, Rising } from '#prefabs/kit/Effect'

/** Life that a blow brings back. */
export default (
  <Effect name="SuckHeal">
    <Rising picture="heart" color="#FF6F8E" count={4} />
  </Effect>
)
