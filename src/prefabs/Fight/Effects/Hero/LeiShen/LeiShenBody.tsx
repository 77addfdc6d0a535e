import { Effect, Strewn } from '#prefabs/kit/Effect'

/** He is charged from head to foot. */
export default (
  <Effect name="LeiShenBody" loop>
    <Strewn
      name="Bolts"
      picture="bolt"
      color="#FFE14A"
      keeps
      count={26}
      from={0.75}
      life={[0.08, 0.16]}
      size={[0.4, 0.7]}
    />
    <Strewn
      name="Rims"
      picture="bolt"
      color="#4AA8FF"
      keeps
      count={16}
      from={0.95}
      life={[0.08, 0.16]}
      size={[0.5, 0.8]}
    />
  </Effect>
)
