import { Animation, Layout, Widget } from '#engine'
import type { NodeAttrs } from '#engine/jsx-runtime'
import { Layouter } from '#framework/lists/Layouter'
import { ModelSlot } from '#game/ui/ModelSlot'
import { PagePet } from '#pets/PagePet'
import { PetModel } from '#pets/PetModel'
import { Badge, Button, Heading, IconButton, Sheet } from '#prefabs/kit'
import { Backdrop } from '#prefabs/kit/Backdrop'
import { GradePlate } from '#prefabs/kit/GradePlate'
import { PetCard } from '#prefabs/kit/PetCard'
import { PetList } from '#prefabs/kit/PetList'

const STAGE = 540 // units from the upper edge to the list's paper
const HEAD = 108 // height of what stands above the list
const TABS = 118 // of the screen's lower bar
const LIST = { w: 750, h: 1334 - STAGE - HEAD - TABS }
const down = (y: number) => -y

const bob = {
  length: 0.6,
  loop: true,
  tracks: {
    '.y': [
      [0, 246],
      [0.3, 256],
      [0.6, 246],
    ],
  },
}

const Place = () => (
  <node name="PetModel" w={238} h={330}>
    <PetModel />
    <node name="Unlock">
      <sprite name="Drum" y={-17} w={220} h={114} />
      <node name="Model" x={-4}>
        <ModelSlot />
      </node>
      <GradePlate y={-50} w={196} h={62} size={28} left={32} />
      <Heading name="Level" x={38} y={-47} size={24} id="card_level" />
      <sprite name="Category" x={-98} y={-48} w={50} h={50} />
      <sprite name="Rarity" x={98} y={-46} w={50} h={46} />
      <sprite name="Arrow" x={94} y={4} w={54} h={54} frame="Textures/UI/icon/up" />
    </node>
    <node name="Lock">
      <sprite y={-17} w={220} h={114} frame="Textures/Home/Pet/Drum/0" />
      <sprite name="Icon" y={70} w={84} h={84} frame="Textures/UI/icon/lock" />
      <Heading name="Value" y={-46} size={29} />
    </node>
    <sprite name="BigArrow" active={false} y={246} w={78} h={88} frame="Textures/Home/Maze/Mark/arrow">
      <Animation auto defaultClip="bob" clips={{ bob }} />
    </sprite>
  </node>
)

const List = () => (
  <node name="List" anchorY={1} {...LIST}>
    <Widget top={STAGE + HEAD} bottom={TABS} />
    <PetList h={LIST.h}>
      <PetCard />
    </PetList>
    <Heading name="Empty" active={false} y={down(200)} size={30} on="bare" color="#A0715A" id="pet_page_empty" />
  </node>
)

/** The chosen pet waits here until a place is tapped. */
const Choose = () => (
  <node name="Choose" active={false} anchorY={1} w={750} h={1334 - STAGE}>
    <Widget left={0} right={0} top={STAGE} bottom={TABS} />
    <Heading y={down(74)} size={38} on="bare" color="#8A2A2A" id="pet_page_choose" />
    <node name="Pos" y={down(292)} scale={1.7}>
      <PetCard />
    </node>
    <Heading y={down(490)} size={27} on="bare" color="#A0715A" id="pet_page_choose_tips" />
  </node>
)

const Tips = (place: NodeAttrs) => (
  <node name="Tips" active={false} {...place}>
    <sprite x={-22} y={52} scaleY={-1} w={44} h={28} frame="Textures/Home/Junshi/tips_tip" />
    <sprite x={186} y={-46} w={480} h={172} frame="Textures/Home/Junshi/tips" slice={26} />
    {[1, 2, 3].map((id, i) => (
      <Heading x={-28} y={down(46 * i)} anchorX={0} size={28} on="bare" color="#FFF4DE" id={`pet_page_tips_${id}`} />
    ))}
  </node>
)

export default (
  <node name="PagePet" w={750} h={1334}>
    <Widget left={0} right={0} top={0} bottom={0} />
    <PagePet />
    <Backdrop name="Bg" anchorY={1} h={620} strip={200} frame="Textures/Home/Bg/pages/pet">
      <Widget top={0} />
    </Backdrop>
    <Sheet w={770} h={900}>
      <Widget left={-10} right={-10} top={STAGE} bottom={-60} />
    </Sheet>
    <node name="Content" w={750} h={1334}>
      <Widget left={0} right={0} top={0} bottom={0} />
      <node name="Top" anchorY={1} w={750} h={STAGE}>
        <Widget top={0} />
        <node name="Models" y={down(432)} h={330}>
          <Layout type="row" resize="node" />
          <Layouter />
          <Place />
        </node>
      </node>
      <List />
      <Choose />
      <node name="Middle" w={750} h={HEAD}>
        <Widget top={STAGE + 4} />
        <Button name="Sort" meaning="paper" x={-246} w={210} size={31} text="" />
        <Heading size={33} on="bare" color="#8A2A2A" id="pet_page_title" />
        <Button name="Evo" x={246} w={210} size={38} id="pet_page_evo">
          <Badge name="Red" x={98} y={32} />
        </Button>
      </node>
      <node name="Info" x={-327} w={72} h={72}>
        <Widget top={116} />
        <IconButton name="Info" w={72} icon="Textures/UI/icon/info" />
        <Tips x={22} y={-92} />
      </node>
    </node>
  </node>
)
