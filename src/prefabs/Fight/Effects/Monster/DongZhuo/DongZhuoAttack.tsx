import { FaceCamara } from '#fight/effects/parts'
import { Still } from '#fight/effects/Still'
import { DongZhuoAttack } from '#fight/effects/variants'
import { Dust, Effect, Stones, track } from '#prefabs/kit/Effect'

/** His cleaver comes down. The two bursts are turned another way each time. */
export default (
  <Effect
    name="DongZhuoAttack"
    player={DongZhuoAttack}
    moves={{
      'Scale/YuanZhu2/Burst.scale': track([0, 0.4], [0.08, 1], [0.24, 1.1]),
      'Scale/YuanZhu2/Burst.opacity': track([0, 255], [0.16, 230], [0.24, 0]),
      'Scale/YuanZhu3/Burst.scale': track([0, 0], [0.05, 0.3], [0.12, 1.15], [0.3, 1.3]),
      'Scale/YuanZhu3/Burst.opacity': track([0, 255], [0.18, 230], [0.3, 0]),
    }}
  >
    <node name="Scale" rotX={-45}>
      <FaceCamara />
      <node name="YuanZhu2">
        <mesh
          name="Burst"
          z={0.5}
          scale={0.95}
          shape={{ make: 'effectStar', color: '#FF8C33', edge: '#B4231F', points: 11 }}
          material="flat"
        />
      </node>
      <node name="YuanZhu3">
        <mesh
          name="Burst"
          z={0.6}
          scale={1.1}
          shape={{ make: 'effectStar', color: '#FFE14A', edge: '#E8452F', points: 4, inner: 0.12 }}
          material="flat"
        />
      </node>
    </node>
    <node name="Around">
      <Still />
      <Stones color="#8A5A4A" count={8} />
      <Dust color="#F3D8B8" from={0.2} size={[0.1, 0.18]} speed={[0.5, 0.9]} />
    </node>
  </Effect>
)
