/** Over a card on the field. */
export default (
  <sprite name="StopWatch" w={56} h={56} frame="Textures/Fight/UI/Elements/watch">
    <sprite name="Layer" w={44} h={44} frame="Textures/Fight/UI/Elements/watch_fill" fillBy="turn" fillStart={0.25} />
    <sprite name="Pointer" w={8} h={24} anchorY={0.17} frame="Textures/Fight/UI/Elements/watch_hand" />
  </sprite>
)
