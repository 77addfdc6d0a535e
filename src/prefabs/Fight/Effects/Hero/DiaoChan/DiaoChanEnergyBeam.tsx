import { LineRenderContrl } from '#fight/effects/parts'

/** Her energy flows towards +z; a metre long as drawn. */
export default (
  <node name="DiaoChanEnergyBeam">
    <mesh
      name="Line"
      scaleX={0.36}
      shape={{ make: 'effectBeam', color: '#FFB02E', edge: '#D9741E', core: '#FFC53A' }}
      material="flat"
    />
    <mesh name="Light" y={0.05} scaleX={0.5} shape={{ make: 'effectBand' }} material="line">
      <LineRenderContrl texMoverTotalTime={0.4} texTilingVector={-3} color="#FFE27A" />
    </mesh>
  </node>
)
