import HuShang from '#prefabs/Fight/Guest/HuShang'

/** Offers strength for life. */
export default (
  <node name="DecisionCharacter">
    <sprite name="Shadow" w={150} h={50} frame="Textures/UI/shine/shadow" />
    <node name="Character">
      <node from={HuShang} scale={125} rotX={12} rotY={-14} />
    </node>
  </node>
)
