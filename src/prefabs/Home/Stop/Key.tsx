export default (
  <node name="Key">
    <mesh shape={{ make: 'scenery', kind: 'stopKey' }} material="thing" />
  </node>
)
