import { Block, Widget } from '#engine'
import { UnlockNewPet } from '#pets/UnlockNewPet'
import { Heading } from '#prefabs/kit'
import { Hill, NewPetAnimation, Shell } from '#prefabs/kit/NewPetAnimation'

const Fill = () => <Widget left={0} right={0} top={0} bottom={0} />

export default (
  <node name="UnlockNewPet" w={750} h={1334}>
    <Fill />
    <UnlockNewPet />
    <Block />
    <Hill />
    <Shell />
    <node name="Next" w={750} h={1334}>
      <Fill />
    </node>
    <NewPetAnimation />
    {/* in place of the share button, once it has been used */}
    <node name="Bottom" y={-430}>
      <Heading size={40} color="#9BF06A" outlineColor="#1E6B3A" id="pet_shared" />
    </node>
  </node>
)
