import { Effect, Rising, wave } from '#prefabs/kit/Effect'

/** A sutra: rings of light spread in the air. */
export default (
  <Effect
    name="SanZangSkill01"
    pieces={[0, 0.12, 0.24].map(delay => wave(1.2, '#FFD23F', 0.5, { delay, width: 0.035 }))}
  >
    <Rising picture="heart" color="#A6F56B" count={12} from={0.45} size={[0.08, 0.13]} speed={[0.4, 0.8]} />
  </Effect>
)
