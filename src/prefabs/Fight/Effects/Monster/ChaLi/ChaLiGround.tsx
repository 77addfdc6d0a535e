import { Dust, Effect, foes, wave } from '#prefabs/kit/Effect'

/** And the ground shakes below it. */
export default (
  <Effect name="ChaLiGround" pieces={[wave(5, foes, 0.45, { fill: 0.3 }), wave(3.6, '#FFF1C9', 0.4, { delay: 0.06 })]}>
    <Dust color="#F3D2C0" count={14} from={0.8} size={[0.3, 0.5]} speed={[1.6, 2.6]} />
  </Effect>
)
