import { Dust, Effect, foes, splash, wave } from '#prefabs/kit/Effect'

/** Here the wave of ice begins. */
export default (
  <Effect name="ShenHaiJuRenGround" pieces={[wave(2.6, foes, 0.45), splash(2.4, '#8FD4FF', 0.5)]}>
    <Dust color="#EAF8FF" count={14} from={0.7} size={[0.24, 0.4]} speed={[1.2, 2]} />
  </Effect>
)
