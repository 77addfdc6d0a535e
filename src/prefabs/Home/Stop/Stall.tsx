export default (
  <node name="Stall">
    <mesh shape={{ make: 'scenery', kind: 'stopStall' }} material="thing" />
  </node>
)
