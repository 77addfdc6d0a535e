import { Heading } from '#prefabs/kit'

export default (
  <node name="TextAddMedal">
    <Heading name="Label" on="gold" color="#FFE14A" size={40} />
  </node>
)
