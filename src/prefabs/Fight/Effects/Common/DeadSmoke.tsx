import { Effect, Puffs } from '#prefabs/kit/Effect'

export default (
  <Effect name="DeadSmoke">
    <Puffs color="#E9DCF2" count={9} life={[0.5, 0.8]} speed={[0.8, 1.6]} />
  </Effect>
)
