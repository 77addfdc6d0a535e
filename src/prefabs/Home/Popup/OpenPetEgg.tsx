import { Animation, Block, type Clip, Widget } from '#engine'
import { RewardCell as Fill } from '#game/parts/RewardCell'
import { OpenPetEgg } from '#pets/OpenPetEgg'
import RewardCell from '#prefabs/Home/Part/RewardCell'
import { Button, Heading, Pill, TitlePlate } from '#prefabs/kit'
import { BelowNotch } from '#prefabs/kit/Clear'
import { Eggs, HatchingEgg } from '#prefabs/kit/Egg'
import { Hill, NEST, NewPetAnimation, Shell } from '#prefabs/kit/NewPetAnimation'
import { Rays } from '#prefabs/kit/Offer'
import { RewardGrid } from '#prefabs/kit/RewardGrid'

const BEAM = 'Textures/Home/Box/beam'
const CARD = 2.74 // scale of its cell
const HIGH = 262 // where it rests

/** The egg rocks in its nest, cracks, and light comes out. */
const EggEffect = () => (
  <node name="EggEffect">
    <Rays y={-130} r={660} color="#FFE9A0" alpha={200} />
    <sprite y={NEST + 16} w={500} h={90} frame="Textures/UI/shine/shadow" />
    <sprite y={NEST + 530} w={640} h={740} frame={BEAM} />
    <Eggs of={HatchingEgg} y={NEST} size={260} />
  </node>
)

const fly: Clip = {
  length: 0.4,
  tracks: {
    '.y': [
      [0, NEST + 80],
      [0.26, HIGH + 50],
      [0.4, HIGH],
    ],
    '.scale': [
      [0, 0.15],
      [0.26, 1.08],
      [0.4, 1],
    ],
    '.angle': [
      [0, -24],
      [0.4, 4],
    ],
  },
}

/** One that the player knows comes as a card. */
const Known = () => (
  <node name="PetCard">
    <Heading name="Name" y={40} size={66} outline={7} />
    <node name="Card" y={HIGH}>
      <Animation clips={{ fly }} defaultClip="fly" />
      <node from={RewardCell} scale={CARD}>
        <Fill noPetBright={false} />
      </node>
    </node>
  </node>
)

const Title = () => (
  <node name="Result">
    <TitlePlate y={450} w={440} h={108} size={60} id="open_egg_all" />
    {[-234, 234].map(x => (
      <sprite x={x} y={448} w={110} h={110} frame="Textures/UI/icon/cloud" />
    ))}
  </node>
)

/** The egg, then one pet after the other, then all of them. */
export default (
  <node name="OpenPetEgg" w={750} h={1334}>
    <Widget left={0} right={0} top={0} bottom={0} />
    <OpenPetEgg />
    <Hill />
    <Rays name="Rotate" y={20} r={760} color="#FFE9A0" alpha={200} />
    <EggEffect />
    <Shell />
    <node name="Next" w={750} h={1334}>
      <Widget left={0} right={0} top={0} bottom={0} />
      <Heading y={-610} size={34} id="common_click_continue" />
    </node>
    <NewPetAnimation />
    <Known />
    <Title />
    <node from={<RewardGrid y={20} h={520} scale={1.18} />}>
      <node name="view">
        <node name="content">
          <node name="Cell">
            <Fill noPetBright={false} />
          </node>
        </node>
      </node>
    </node>
    <node name="Bottom">
      <Heading name="ClickClose" y={-610} size={34} id="common_click_close" />
    </node>
    <node name="Left">
      <node name="Layout" y={-536}>
        <Pill name="Bg" w={210} h={54}>
          <Heading x={-22} on="bare" size={29} id="kbx_box_left" />
          <Heading name="Cnt" x={40} on="bare" size={32} color="#FFE14A" />
        </Pill>
      </node>
    </node>
    <Button name="Skip" meaning="paper" x={281} w={140} h={64} size={30} id="open_egg_skip">
      <BelowNotch by={40} />
    </Button>
    <node name="Block" w={750} h={1334}>
      <Widget left={0} right={0} top={0} bottom={0} />
      <Block />
    </node>
  </node>
)
