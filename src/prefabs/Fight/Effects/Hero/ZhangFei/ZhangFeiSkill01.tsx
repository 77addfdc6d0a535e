import { Dust, Effect, wave } from '#prefabs/kit/Effect'

/** He shouts, and everything flies. */
export default (
  <Effect
    name="ZhangFeiSkill01"
    pieces={[0, 0.08, 0.16].map(delay => wave(1.1, '#FF8C33', 0.36, { delay, fill: delay ? 0 : 0.25, width: 0.05 }))}
  >
    <Dust color="#F3E2C0" count={18} from={0.2} size={[0.1, 0.18]} speed={[0.9, 1.5]} />
  </Effect>
)
