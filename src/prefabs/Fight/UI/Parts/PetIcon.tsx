import { Layout } from '#engine'
import { FightPetIcon } from '#fight/ui/pets/FightPetIcon'
import { FightPetIconAttr } from '#fight/ui/pets/FightPetIconAttr'
import { Layouter } from '#framework/lists/Layouter'
import { Heading } from '#prefabs/kit/Text'

const SIZE = 70
const BG = 'Textures/Fight/UI/PetIconBg'

/** A battle pet in its row beside the field. What it gives stands above it. */
export default (
  <sprite name="Pet" w={SIZE} h={SIZE} frame={`${BG}/pet_icon_bg_1`}>
    <FightPetIcon />
    <sprite name="Glow" w={SIZE + 26} h={SIZE + 26} frame={`${BG}/glow`} active={false} />
    <node name="Mask" y={2}>
      <sprite name="Head" w={54} h={44} />
    </node>
    <node name="CD">
      <sprite name="Bg" w={62} h={62} frame={`${BG}/rest`} fillBy="turn" fillStart={0.25} fill={0} />
      <Heading name="Value" size={28} />
    </node>
    <Heading name="Count" y={-23} size={20} />
    <node name="Attrs" y={40} anchorY={0}>
      <Layout type="column" gapY={2} resize="node" />
      <Layouter />
      <node name="Attr" w={SIZE} h={22}>
        <FightPetIconAttr />
        <sprite name="Icon" x={-24} w={22} h={22} />
        <Heading name="Value" x={-12} anchorX={0} size={18} />
      </node>
    </node>
  </sprite>
)
