import { at, Layout, Mask, Widget } from '#engine'
import type { NodeAttrs } from '#engine/jsx-runtime'
import { MultiStateNode } from '#framework/display/MultiStateNode'
import { VirtualList } from '#framework/lists/VirtualList'
import CaiShen from '#prefabs/Fight/Guest/CaiShen'
import RedPoint from '#prefabs/Home/Part/RedPoint'
import {
  BackButton,
  Bar,
  Button,
  Cell,
  Heading,
  IconButton,
  NightPanel,
  PageTabs,
  Row,
  Sheet,
  TitlePlate,
} from '#prefabs/kit'
import { Actor } from '#prefabs/kit/Actor'
import { Backdrop } from '#prefabs/kit/Backdrop'
import { Chest } from '#prefabs/kit/Chest'
import { BEYOND, BlockAll, Clear } from '#prefabs/kit/Clear'
import { Foot } from '#prefabs/kit/Foot'
import { Rule } from '#prefabs/kit/Rule'
import { Vip } from '#shop/Vip'

const PITCH = 160 // from level to level
const LEVELS = { w: 3 * PITCH, h: 180 }
const LIST = { w: 702, h: 490 }
const down = (y: number) => -y // from the upper edge of the screen

const badges = [0, 1].map(state => `Textures/Home/Vip/badge_${state}`)
const Level = () => (
  <node name="Level" w={PITCH} h={130}>
    <sprite name="Bg" w={116} h={120} frame={badges[0]}>
      <MultiStateNode stateFrames={badges} />
    </sprite>
    <Heading name="Label" y={4} size={38} on="violet" />
  </node>
)

const bars = ['gold', 'green'].map(colour => `Textures/UI/bar/${colour}`)
/** What the level asks for, and how far the player is. */
const Need = ({ icon, grade, id, ...place }: NodeAttrs & { icon: string; grade: number; id: string }) => (
  <Row w={344} h={104} {...place}>
    <Cell x={-122} y={3} w={72} grade={grade} icon={icon} />
    <Heading name="Text" x={-72} y={24} anchorX={0} size={24} on="bare" color="#7A3A2E" id={id} />
    <node from={<Bar name="Bar" x={40} y={-16} w={226} h={32} text="" />}>
      <sprite name="Bar">
        <MultiStateNode stateFrames={bars} />
      </sprite>
    </node>
  </Row>
)

const Privilege = () => (
  <NightPanel name="Privilege" w={LIST.w} h={64}>
    <sprite name="Icon" x={-312} w={46} h={46} />
    <Heading name="Desc" x={-274} anchorX={0} size={27} on="bare" color="#F4E6FF" />
    <rich name="Cnt" x={322} anchorX={1} font="title" size={32} outline={3} text="" />
    <sprite name="Gou" x={300} w={44} h={44} frame="Textures/UI/badge/check" />
    <sprite name="Cha" x={300} w={36} h={36} frame="Textures/UI/icon/cross" color="#A79DBD" />
  </NightPanel>
)

export default (
  <node name="Vip" w={750} h={1334}>
    <Clear />
    <Vip />
    <BlockAll />
    <node name="Top" anchorY={1} w={750} h={700}>
      <Widget top={0} />
      <Backdrop anchorY={1} h={620} strip={300} above frame="Textures/Home/Bg/vip" />
      <Chest x={-232} y={down(372)} size={70} open rotY={18} />
      <Chest x={232} y={down(372)} size={70} open rotY={-18} />
      <sprite y={down(360)} w={210} h={50} frame="Textures/UI/shine/shadow" />
      <Actor of={CaiShen} y={down(364)} size={146} />
      <TitlePlate name="Title" y={down(62)} w={340} h={92} colour="violet" tassels id="vip_title" />
    </node>
    <Sheet>
      <Widget left={-10} right={-10} top={440} bottom={-BEYOND} />
    </Sheet>
    <node name="Header" anchorY={1} w={750} h={700}>
      <Widget top={0} />
      <PageTabs y={down(446)} colour="violet" />
      <scroll
        name="Levels"
        y={down(440)}
        {...LEVELS}
        content={at('view/content')}
        horizontal
        vertical={false}
        inertia={false}
      >
        <VirtualList snap snapTarget={at('Middle')} snapForceRatio={0.15} />
        <node name="Middle" />
        <node name="view" {...LEVELS}>
          <Mask />
          <node name="content" {...LEVELS}>
            <Layout type="row" />
            <Level />
          </node>
        </node>
      </scroll>
      <IconButton name="Prev" x={-300} y={down(443)} w={68} icon="Textures/UI/icon/left" />
      <IconButton name="Next" x={300} y={down(443)} w={68} icon="Textures/UI/icon/right" />
      <Rule name="Title" y={down(556)} size={38} room={253} id="vip_level_title" />
      <Need name="Login" x={-179} y={down(646)} icon="Textures/Home/Menu/checkin" grade={0} id="vip_login_days" />
      <Need name="Ad" x={179} y={down(646)} icon="Textures/UI/icon/film" grade={1} id="vip_videos" />
    </node>
    <scroll name="Privileges" {...LIST} content={at('view/content')} vertical>
      <Widget top={706} bottom={138} />
      <VirtualList />
      <node name="view" {...LIST}>
        <Widget left={0} right={0} top={0} bottom={0} />
        <Mask />
        <node name="content" {...LIST}>
          <Layout type="column" gapY={4} padTop={6} padBottom={6} />
          <Privilege />
        </node>
      </node>
    </scroll>
    <Foot colour="violet">
      <BackButton name="Back" x={-305} y={-4} />
      <Button name="Buy" x={59} y={-4} w={600} h={108} id="vip_buy">
        <node from={RedPoint} x={288} y={46} />
      </Button>
    </Foot>
  </node>
)
