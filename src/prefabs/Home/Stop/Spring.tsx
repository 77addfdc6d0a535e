export default (
  <node name="Spring">
    <mesh shape={{ make: 'scenery', kind: 'stopSpring' }} material="thing" />
  </node>
)
