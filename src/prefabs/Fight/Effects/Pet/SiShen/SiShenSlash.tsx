import { FaceCamara } from '#fight/effects/parts'
import { Still } from '#fight/effects/Still'
import { Effect, Strewn, track } from '#prefabs/kit/Effect'

/** One cut, and only one. */
export default (
  <Effect
    name="SiShenSlash"
    moves={{
      'Slash/Moon.rotZ': track([0, 70], [0.14, -60], [0.36, -78]),
      'Slash/Moon.scale': track([0, 0.8], [0.1, 1], [0.36, 1.1]),
      'Slash/Moon.opacity': track([0, 0], [0.03, 255], [0.2, 255], [0.36, 0]),
    }}
  >
    <node name="Slash">
      <FaceCamara />
      <node name="Moon" y={-0.95}>
        <mesh
          rotX={-90}
          scale={1.25}
          shape={{ make: 'effectFan', color: '#8E6AE0', edge: '#2A1650', core: '#FFFFFF', angle: 130 }}
          material="flat"
        />
      </node>
    </node>
    <node name="Around">
      <Still />
      <Strewn
        picture="flame"
        color="#B48CFF"
        delay={0.08}
        count={10}
        from={0.5}
        speed={[0.4, 1]}
        size={[0.14, 0.24]}
        turn={[-20, 20]}
      />
    </node>
  </Effect>
)
