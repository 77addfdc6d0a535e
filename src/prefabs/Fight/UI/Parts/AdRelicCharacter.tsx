import XiongMao from '#prefabs/Fight/Guest/XiongMao'

/** Gives a relic for a video. */
export default (
  <node name="AdRelicCharacter">
    <sprite name="Shadow" w={150} h={50} frame="Textures/UI/shine/shadow" />
    <node name="Character">
      <node from={XiongMao} scale={125} rotX={12} rotY={-14} />
    </node>
  </node>
)
