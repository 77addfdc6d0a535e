const edge = { make: 'effectOutline', kind: 'line', color: '#4AA8FF', alpha: 0.9 }

/** Its two edges, a metre long. */
export default (
  <node name="Sector">
    {['Left', 'Right'].map(name => (
      <node name={name}>
        <mesh z={0.5} y={0.05} shape={edge} material="flat" />
      </node>
    ))}
  </node>
)
