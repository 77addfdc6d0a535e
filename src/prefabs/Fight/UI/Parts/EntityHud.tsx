/** Over a fighter's head: the bar, and above it what has befallen him. */
export default (
  <node name="EntityHud">
    <node name="Hp" />
    <node name="Buff" y={26} />
  </node>
)
