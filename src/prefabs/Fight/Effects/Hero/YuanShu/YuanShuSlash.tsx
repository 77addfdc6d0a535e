import { Still } from '#fight/effects/Still'
import { Dust, Effect, track, wave } from '#prefabs/kit/Effect'

/** He stamps his seal on them. */
export default (
  <Effect
    name="YuanShuSlash"
    pieces={[wave(1, '#FFC53A', 0.3, { delay: 0.08, y: -1.6 })]}
    moves={{
      'Cube/Seal.y': track([0, 2.6], [0.08, 0.8], [0.13, 1], [0.18, 0.8], [0.3, 0.8], [0.4, 0.4]),
      'Cube/Seal.opacity': track([0, 255], [0.3, 255], [0.4, 0]),
    }}
  >
    <node name="Cube">
      <mesh name="Seal" z={1.7} scale={1.1} shape={{ make: 'effectHeavy', kind: 'seal' }} material="thing" />
    </node>
    <node name="Before" z={1.6}>
      <Still />
      <Dust color="#F3E2C0" delay={0.08} count={6} />
    </node>
  </Effect>
)
