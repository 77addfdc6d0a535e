import { FaceCamara, Rotater } from '#fight/effects/parts'
import { Still } from '#fight/effects/Still'
import { Effect, Strewn, track } from '#prefabs/kit/Effect'

/** Whoever strikes this shield strikes himself: its points look outwards. */
export default (
  <Effect
    name="XingMoWuShiSkill01"
    loop
    moves={{
      'Scale/Points.scale': track([0, 2.7], [0.3, 2.85], [0.6, 2.7]),
      'Scale/Star.scale': track([0, 1.3], [0.3, 1.4], [0.6, 1.3]),
    }}
  >
    <node name="Scale" rotX={-45}>
      <FaceCamara />
      <mesh name="Points" z={1} shape={{ make: 'effectShield', color: '#FF5A4A', edge: '#5B2FA0' }} material="flat">
        <Rotater angularSpeed={50} />
      </mesh>
      <mesh
        name="Star"
        z={1.1}
        shape={{ make: 'effectStar', color: '#E07AFF', edge: '#5B2FA0', core: '#FFE14A', points: 5, inner: 0.42 }}
        material="flat"
      />
    </node>
    <node name="Around">
      <Still />
      <Strewn name="Glitter" color="#FFE9A8" keeps count={8} from={0.8} life={[0.3, 0.5]} size={[0.14, 0.24]} />
    </node>
  </Effect>
)
