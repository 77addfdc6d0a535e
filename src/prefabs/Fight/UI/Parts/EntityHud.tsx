/** Over a fighter's head: the bar, and above it what has befallen him. */
export default (
  <node name="EntityHud">
    <node name="Hp" y={22} />
    <node name="Buff" y={50} />
  </node>
)
