import { FaceCamara } from '#fight/effects/parts'
import { Still } from '#fight/effects/Still'
import { Effect, Strewn, track } from '#prefabs/kit/Effect'

/** A fist like a breaker. */
export default (
  <Effect
    name="ShenHaiJuRenAttack"
    moves={{
      'Scale/Burst.scale': track([0, 0.4], [0.07, 1], [0.24, 1.1]),
      'Scale/Burst.opacity': track([0, 255], [0.16, 230], [0.24, 0]),
      'Scale/Foam.scale': track([0, 0.2], [0.1, 1.2], [0.32, 1.6]),
      'Scale/Foam.opacity': track([0, 255], [0.16, 230], [0.32, 0]),
    }}
  >
    <node name="Scale" rotX={-45}>
      <FaceCamara />
      <mesh
        name="Burst"
        z={1.6}
        scale={1.3}
        shape={{ make: 'effectStar', color: '#58B7F2', edge: '#1F4A78', core: '#FFFFFF', points: 9 }}
        material="flat"
      />
      <node name="Foam" rotX={90} z={1.6}>
        <mesh shape={{ make: 'effectRing', color: '#DDF5FF', width: 0.05, fill: 0, dashes: 0 }} material="flat" />
      </node>
    </node>
    <node name="Around">
      <Still />
      <Strewn picture="drop" color="#BFEAFF" count={12} size={[0.1, 0.18]} speed={[1.4, 2.4]} falls={0.6} turn={0} />
    </node>
  </Effect>
)
