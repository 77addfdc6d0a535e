/** Where a hero can't be set down: from a line on the ground to the upper edge. */
export default (
  <node name="DragableArea">
    <sprite name="Disable" w={576} h={600} anchorY={0} frame="Textures/UI/panel/white" color="#E23A34" alpha={70}>
      <sprite w={576} h={12} frame="Textures/Fight/UI/Elements/limit" />
    </sprite>
  </node>
)
