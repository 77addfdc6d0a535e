import { FaceCamara } from '#fight/effects/parts'
import { Gust } from '#prefabs/kit/Effect'

/** A dark moon flies over the field. */
export default (
  <Gust name="YeMoSlash" colors={['#6F7DFF', '#332B8E', '#FFF1C9']} clips={['yemo_slash_big_in', 'yemo_slash_big_out']}>
    <mesh
      name="Trail"
      y={0.42}
      z={-0.9}
      scale={0.6}
      shape={{ make: 'effectFan', color: '#4A5AC8', edge: '#2A2560', core: '#9FB0FF', angle: 130 }}
      material="flat"
    />
    <node name="Glow" y={0.46} z={-0.1}>
      <FaceCamara />
      <mesh
        scale={0.42}
        shape={{ make: 'effectSign', kind: 'moon', color: '#FFF1C9', edge: '#2A2560' }}
        material="flat"
      />
    </node>
  </Gust>
)
