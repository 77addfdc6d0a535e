export default (
  <node name="Energy">
    <mesh shape={{ make: 'scenery', kind: 'stopEnergy' }} material="thing" />
  </node>
)
