export default (
  <node name="Soul">
    <mesh shape={{ make: 'scenery', kind: 'stopSoul' }} material="thing" />
  </node>
)
