export default (
  <node name="Polygon">
    <mesh name="Point" shape={{ make: 'effectOutline', kind: 'point', color: '#4AA8FF', alpha: 0.9 }} material="flat" />
  </node>
)
