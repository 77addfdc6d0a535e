import { Effect, mark, Rising, Strewn } from '#prefabs/kit/Effect'

/** Sweet rain on a piece of ground. */
export default (
  <Effect name="LordHealArea" pieces={[mark('#5FD96A')]} loop>
    <Strewn
      picture="drop"
      color="#7FE3B0"
      keeps
      count={26}
      y={0.25}
      from={0.42}
      flat
      life={0.3}
      size={[0.05, 0.07]}
      falls={1}
      turn={0}
    />
    <Rising picture="heart" color="#6FE05C" keeps count={7} size={[0.06, 0.09]} speed={[0.3, 0.5]} />
  </Effect>
)
