/** Where the lord's skill would work, one metre wide. */
export default (
  <node name="Circle">
    <mesh y={0.02} shape={{ make: 'effectRing', color: '#4AA8FF' }} material="shadow" />
  </node>
)
