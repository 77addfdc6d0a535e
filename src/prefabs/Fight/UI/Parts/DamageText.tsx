import { Heading } from '#prefabs/kit'

/** What is said over a fighter's head. It has one of three forms; the first has the letters of `fonts.ts`. */
export default (
  <node name="DamageText">
    <node name="Container">
      <node name="Text">
        <sprite name="Icon" w={56} h={56} />
        <label name="Value" font="white" size={42} />
      </node>
      <sprite name="Image" fit />
      <node name="Water">
        <sprite name="Drop" x={-34} w={40} h={40} frame="Textures/UI/icon/drop" />
        <Heading name="Value" on="blue" x={12} size={40} />
      </node>
    </node>
  </node>
)
