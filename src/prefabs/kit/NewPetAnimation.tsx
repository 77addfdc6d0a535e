import { Animation, type Clip, Widget } from '#engine'
import type { NodeAttrs } from '#engine/jsx-runtime'
import { ModelSlot } from '#game/ui/ModelSlot'
import { NewPetAnimation as Fill } from '#pets/NewPetAnimation'
import RewardCell from '#prefabs/Home/Part/RewardCell'
import { Backdrop, STRIP } from './Backdrop'
import { Button } from './Button'
import { Eggs } from './Egg'
import { GradePlate } from './GradePlate'
import { Twinkle } from './Motion'
import { Rays } from './Offer'
import { Heading } from './Text'

export const NEST = -330 // height of the nest's foot
const BEAM = 'Textures/Home/Box/beam'
const HIGH = 120 // of the feet of what has come out
const SIZE = 236 // of a pet, units a metre

const stars = [
  [-280, 330, 66],
  [290, 362, 50],
  [-306, 110, 42],
  [300, 134, 56],
  [-190, 500, 36],
  [214, 506, 32],
] as const

/** Where eggs hatch. A tap counts wherever it lands. */
export const Hill = () => (
  <node name="Bg" w={750} h={1334}>
    <Widget left={0} right={0} top={0} bottom={0} />
    <Backdrop h={1668} strip={STRIP} frame="Textures/Home/Bg/pages/hatch" />
  </node>
)

/** Light rises from the broken shell to whatever has come out of it. "Eggs" holds the shells of all categories. */
export const Shell = (place: NodeAttrs) => (
  <node name="Shell" {...place}>
    <Rays y={270} r={700} color="#FFE9A0" alpha={200} />
    <sprite y={270} w={500} h={500} frame="Textures/UI/shine/halo" color="#F6FFD0" alpha={160} />
    {stars.map(([x, y, size], i) => (
      <Twinkle x={x} y={y} size={size} begin={i / stars.length} />
    ))}
    <sprite y={NEST + 10} w={400} h={70} frame="Textures/UI/shine/shadow" />
    <sprite y={70} w={470} h={520} frame={BEAM} />
    <Eggs y={NEST} size={200} hatched />
  </node>
)

/** Out of the shell and up, a little too far and back. */
const leap: Clip = {
  length: 0.7,
  tracks: {
    'Model.y': [
      [0, NEST + 60],
      [0.4, HIGH + 70],
      [0.58, HIGH - 12],
      [0.7, HIGH],
    ],
    'Model.scale': [
      [0, 0.2 * SIZE],
      [0.4, 1.06 * SIZE],
      [0.7, SIZE],
    ],
  },
}

/** A pet that is new to the player leaps out of its shell. */
export const NewPetAnimation = (place: NodeAttrs) => (
  <node name="NewPetAnimation" {...place}>
    <Fill />
    <node name="petRoot">
      <Animation clips={{ leap }} defaultClip="leap" />
      <mesh name="Model" x={-16} y={HIGH} rotX={8} rotY={-18} scale={SIZE}>
        <ModelSlot />
      </mesh>
    </node>
    <node name="aboveNode" y={534}>
      <GradePlate x={30} w={196} h={67} size={38} />
      <sprite name="Rarity" x={-110} w={76} h={70} />
    </node>
    <node name="rewardNode">
      <node name="Texts" y={40}>
        <Heading name="nameText" size={76} outline={8} />
      </node>
    </node>
    <node name="shareNode" y={-430}>
      <Button name="Button" meaning="jade" w={360} h={104}>
        <sprite x={-118} y={5} w={50} h={50} frame="Textures/UI/icon/share" />
        <Heading name="Label" x={-26} y={5} on="jade" size={44} id="pet_share" />
        <node from={RewardCell} x={112} y={5} scale={0.7} />
      </Button>
    </node>
    <Heading name="closeLabel" y={-610} size={34} id="common_click_continue" />
  </node>
)
