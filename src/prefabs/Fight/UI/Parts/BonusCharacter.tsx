import FuXing from '#prefabs/Fight/Guest/FuXing'

/** Brings a bonus. */
export default (
  <node name="BonusCharacter">
    <sprite name="Shadow" w={150} h={50} frame="Textures/UI/shine/shadow" />
    <node name="Character">
      <node from={FuXing} scale={125} rotX={12} rotY={-14} />
    </node>
  </node>
)
