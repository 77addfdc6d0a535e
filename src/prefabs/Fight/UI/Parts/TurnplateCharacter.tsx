import CaiShen from '#prefabs/Fight/Guest/CaiShen'

/** Brings the wheel. */
export default (
  <node name="TurnplateCharacter">
    <sprite name="Shadow" w={150} h={50} frame="Textures/UI/shine/shadow" />
    <node name="Character">
      <node from={CaiShen} scale={125} rotX={12} rotY={-14} />
    </node>
  </node>
)
