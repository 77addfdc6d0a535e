import { Effect, Trail } from '#prefabs/kit/Effect'

/** Its smoke stays behind. */
export default (
  <Effect name="ZiBaoZhaDanTrail">
    <Trail picture="puff" color="#D9CBE6" count={7} life={[0.4, 0.6]} size={[0.25, 0.4]} turn={[-30, 30]} />
  </Effect>
)
