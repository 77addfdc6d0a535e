import { Effect, Trail } from '#prefabs/kit/Effect'

/** It stinks. */
export default (
  <Effect name="ZiBaoDuDanTrail">
    <Trail picture="bubble" color="#8BE05C" count={8} life={[0.4, 0.6]} size={[0.15, 0.3]} turn={0} />
  </Effect>
)
