import { Layout, Widget } from '#engine'
import { Layouter } from '#framework/lists/Layouter'
import { Grayable } from '#game/parts/Grayable'
import { PetEvolution } from '#pets/PetEvolution'
import BingJingLing from '#prefabs/Fight/Entity/@bd_bingjingling/BingJingLing_PetFight'
import XiaoHuoLong from '#prefabs/Fight/Entity/@bd_xiaohuolong/XiaoHuoLong_PetFight'
import { BackButton, Badge, Button, Heading, Sheet, TitlePlate } from '#prefabs/kit'
import { Actor } from '#prefabs/kit/Actor'
import { Backdrop } from '#prefabs/kit/Backdrop'
import { BEYOND, BlockAll, Clear, Lacquer } from '#prefabs/kit/Clear'
import { Rays } from '#prefabs/kit/Offer'
import { PetEvoCard, PetMaterialCard } from '#prefabs/kit/PetEvoCard'
import { PetList } from '#prefabs/kit/PetList'

const STAGE = 580 // units from the upper edge to the list's paper
const HEAD = 92 // height of what stands above the list
const BAR = 158 // height of the buttons' bar
const LIST = { w: 750, h: 508 }
const down = (y: number) => -y

/** What the pet is, what it takes, and what becomes of it. */
const Selected = () => (
  <node name="Selected">
    <Rays x={196} y={down(244)} r={330} color="#FFF0B8" alpha={190} />
    <PetMaterialCard name="Self" x={-226} y={down(254)} scale={1.14} />
    <sprite x={-58} y={down(254)} w={124} h={98} frame="Textures/Fight/UI/Sign/arrow" />
    <PetMaterialCard name="Target" x={184} y={down(240)} scale={1.48} />
    <node name="Materials" y={down(462)} h={142}>
      <Layout type="row" gapX={36} resize="node" />
      <Layouter />
      <PetMaterialCard />
    </node>
    <Heading name="Hint" y={down(STAGE + 50)} on="bare" size={29} color="#8A2A2A" id="pet_evo_fill" />
  </node>
)

/** Friends wait around the empty altar. */
const NotSelected = () => (
  <node name="NotSelected">
    <Rays y={down(330)} r={330} color="#FFF0B8" alpha={150} />
    <sprite y={down(338)} w={162} h={186} frame="Textures/UI/card/empty">
      <sprite w={88} h={88} frame="Textures/UI/icon/tab_pet" />
    </sprite>
    <Actor of={XiaoHuoLong} x={-222} y={down(506)} size={150} yaw={42} />
    <Actor of={BingJingLing} x={222} y={down(506)} size={150} yaw={-42} />
    <Heading name="Hint" y={down(192)} size={34} id="pet_evo_pick" />
  </node>
)

export default (
  <node name="PetEvolution" w={750} h={1334}>
    <Clear />
    <PetEvolution />
    <BlockAll />
    <Backdrop anchorY={1} h={1500} strip={200} above frame="Textures/Home/Bg/pages/evolution">
      <Widget top={0} />
    </Backdrop>
    <Sheet w={770} h={900}>
      <Widget left={-10} right={-10} top={STAGE} bottom={-BEYOND} />
    </Sheet>

    <node name="Top" anchorY={1} w={750} h={STAGE}>
      <Widget top={0} />
      <TitlePlate y={down(64)} w={360} h={90} size={50} id="pet_evo_title" />
      <Button name="Info" meaning="jade" x={322} y={down(68)} w={72} h={72} size={42} text="?" />
      <Selected />
      <NotSelected />
    </node>

    <node name="Middle" w={750} h={HEAD}>
      <Widget top={STAGE + 4} />
      <Button name="Sort" meaning="paper" x={-246} w={210} size={31} text="" />
      <Button name="QuickEvo" x={226} w={250} size={34} id="pet_evo_quick">
        <Grayable />
        <Badge name="Red" x={116} y={32} w={34} />
      </Button>
    </node>

    <node name="List" anchorY={1} {...LIST}>
      <Widget top={STAGE + HEAD} bottom={BAR - 6} />
      <PetList h={LIST.h}>
        <PetEvoCard />
      </PetList>
      <Heading name="Empty" y={down(200)} size={30} on="bare" color="#A0715A" id="pet_evo_empty" />
    </node>

    <node name="Bottom" w={750} h={BAR}>
      <Widget left={0} right={0} bottom={0} />
      <Lacquer frame="Textures/UI/home/bottom" h={BAR} slice={0} beyond={-1} />
      <node name="Buttons" y={-8}>
        <BackButton name="Back" x={-301} />
        <Button name="Evolution" w={420} h={116} size={56} id="pet_page_evo" />
      </node>
    </node>
  </node>
)
