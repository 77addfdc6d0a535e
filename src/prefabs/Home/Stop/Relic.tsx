export default (
  <node name="Relic">
    <mesh shape={{ make: 'scenery', kind: 'stopRelic' }} material="thing" />
  </node>
)
