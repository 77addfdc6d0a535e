/** Lies on the ground while a card is dragged: the line up to which heroes may be set down, and beyond it the shade. */
export default (
  <node name="DragableArea">
    <sprite name="Disable" anchorY={0} w={576} h={400} frame="Textures/UI/panel/white" color="#1E1230" alpha={85} />
    <sprite name="Limit" w={576} h={12} frame="Textures/Fight/UI/Elements/limit" />
  </node>
)
