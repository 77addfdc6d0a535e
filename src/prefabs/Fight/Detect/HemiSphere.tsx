export default (
  <node name="HemiSphere">
    <mesh name="Body" shape={{ make: 'effectOutline', kind: 'half', color: '#4AA8FF' }} material="flat" />
  </node>
)
