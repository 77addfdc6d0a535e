import { Effect, Puffs, Strewn } from '#prefabs/kit/Effect'

/** A copy falls apart into hairs and smoke. */
export default (
  <Effect name="CloneDead">
    <Puffs color="#D9C8FF" />
    <Strewn
      picture="spark"
      color="#FFC53A"
      count={8}
      life={[0.35, 0.55]}
      size={[0.3, 0.45]}
      speed={[2, 3]}
      falls={0.4}
    />
  </Effect>
)
