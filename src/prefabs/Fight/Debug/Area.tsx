/** How far a fighter sees and reaches, and where he can be hit. */
export default (
  <node name="Area">
    <mesh name="Detect" shape={{ make: 'effectOutline', kind: 'line', color: '#FFE14A' }} material="flat" />
    <mesh name="Sphere" shape={{ make: 'effectOutline', kind: 'ball', color: '#FF5A4A' }} material="flat" />
    <mesh name="Cylinder" shape={{ make: 'effectOutline', kind: 'tube', color: '#FF5A4A' }} material="flat" />
    <mesh
      name="InnerCircle"
      y={0.02}
      shape={{ make: 'effectRing', color: '#3FE0C0', fill: 0, dashes: 0 }}
      material="flat"
    />
    <mesh
      name="OuterCircle"
      y={0.02}
      shape={{ make: 'effectRing', color: '#FFE14A', fill: 0, dashes: 0 }}
      material="flat"
    />
  </node>
)
