import { LineRenderContrl } from '#fight/effects/parts'

/** Her energy flows towards +z; a metre long as drawn. */
export default (
  <node name="DiaoChanEnergyBeam">
    <mesh name="Line" scaleX={0.7} shape={{ make: 'effectBand' }} material="line">
      <LineRenderContrl texMoverTotalTime={0.4} texTilingVector={-3} color="#F5A52E" />
    </mesh>
  </node>
)
