export default (
  <node name="Sphere">
    <mesh name="Body" shape={{ make: 'effectOutline', kind: 'ball', color: '#4AA8FF' }} material="flat" />
  </node>
)
