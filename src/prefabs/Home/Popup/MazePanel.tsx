import { at, Block, Layout, Widget } from '#engine'
import type { NodeAttrs } from '#engine/jsx-runtime'
import { KvWidget, SafeType } from '#framework/layout/KvWidget'
import { Layouter } from '#framework/lists/Layouter'
import { VirtualList } from '#framework/lists/VirtualList'
import { MazeFloor } from '#modes/maze/MazeFloor'
import { MazePanel } from '#modes/maze/MazePanel'
import { MazeStatus } from '#modes/maze/MazeStatus'
import MazeCell from '#prefabs/Home/Part/MazeCell'
import { BackButton, Button, Heading, IconText, Pill, TitlePlate } from '#prefabs/kit'
import { Bottom, Top } from '#prefabs/kit/FightFrame'

const MAZE = 'Textures/Home/Maze'
const ELEMENTS = 'Textures/Fight/UI/Elements'
const ROW = 172
const BUTTONS = 260 // above the lower edge, where the heroes' cards stand
const FACE = 1 - 117 / 282 // of a stone's picture: the middle of what is walked on

/** It reaches beyond the screen: a stone shows before the middle of its row does. */
const Floor = () => (
  <scroll name="Map" w={750} h={1384} content={at('view/content')} vertical>
    <KvWidget left={0} right={0} top={0} topFixed={-90} bottom={0} bottomFixed={-50} safeBottom={SafeType.ADD} />
    <VirtualList />
    <MazeFloor />
    <node name="view" w={750} h={1384}>
      <Widget left={0} right={0} top={0} bottom={0} />
      <node name="content" anchorY={0} w={750}>
        <Layout type="column" bottomToTop padBottom={300} padTop={270} />
        <node name="Row" w={750} h={ROW}>
          <Layouter />
          <node from={MazeCell} />
        </node>
      </node>
    </node>
  </scroll>
)

/** Copied for each cell, and for what flies. */
const Assets = () => (
  <node name="Assets" active={false}>
    <sprite name="Tile" w={244} h={282} anchorY={FACE} frame={`${MAZE}/Tile/grass`} />
    <sprite name="Key" w={132} h={132} frame="Textures/Home/Item/key" />
    <sprite name="Energy" w={132} h={132} frame="Textures/Home/Item/energy" />
    <sprite name="Box" w={260} h={260} frame="Textures/Home/Item/box_3" />
    <sprite name="Icon" w={168} h={196} />
  </node>
)

const Energy = () => (
  <node name="Jingli" x={-251} y={-46} w={210} h={70}>
    <Pill x={6} w={186} h={60} />
    <Heading name="Label" x={6} size={40} text="" />
    <sprite name="Icon" x={-86} y={2} w={76} h={76} frame="Textures/Home/Item/energy" />
    <sprite name="Plus" x={76} w={44} h={44} frame="Textures/UI/home/plus" />
    <Heading name="Delta" active={false} x={14} y={44} size={40} color="#A6F56B" outlineColor="#1E6B3A" text="" />
    <Pill name="Note" x={6} y={-54} w={176} h={38} />
    <Heading name="CountDown" x={6} y={-54} size={22} color="#FFE9B0" id="mg_recover" />
    <Heading name="RecoverFull" active={false} x={6} y={-54} size={22} color="#FFE9B0" id="mg_recover_full" />
  </node>
)

/** The floor's number; below it, when the clouds gather anew. */
const Plate = () => (
  <node name="Title" y={-61} from={<TitlePlate w={262} h={108} size={48} id="mg_level" />}>
    <label name="Label" y={21} />
  </node>
)
const Time = () => (
  <node name="Time" y={-80}>
    <node name="Layout">
      <IconText icon={at('Icon')} label={at('Label')} room={220} />
      <sprite name="Icon" w={34} h={34} frame="Textures/Home/Menu/hourglass" />
      <Heading name="Label" size={27} on="lacquer" color="#FFE9B0" text="" />
    </node>
  </node>
)

const Box = () => (
  <node name="Box" x={250} y={-54} w={218} h={78}>
    <sprite w={218} h={78} frame="Textures/UI/panel/night" slice={20} />
    <sprite name="Icon" x={-66} y={1} w={78} h={78} frame="Textures/Home/Item/box_3" />
    <node name="Keys" x={38} w={126}>
      <Layout type="row" gapX={-4} resize="node" />
      <Layouter />
      <node name="Key" w={44} h={50}>
        <sprite name="Gray" w={50} h={50} frame={`${ELEMENTS}/box_key_gray`} />
        <sprite name="Bright" w={50} h={50} frame={`${ELEMENTS}/box_key`} />
      </node>
    </node>
  </node>
)

/** A sign over its name. */
const Tool = ({ name, x, icon, text }: NodeAttrs & { icon: string; text: string }) => (
  <Button name={name} meaning="jade" x={x} w={104} h={104} icon={icon} iconSize={70}>
    <Heading y={-54} size={30} text={text} />
  </Button>
)

export default (
  <node name="MazePanel" w={750} h={1334}>
    <Widget left={0} right={0} top={0} bottom={0} />
    <MazePanel />
    <node name="Middle" w={750} h={1334}>
      <Widget left={0} right={0} top={0} bottom={0} />
      <Floor />
    </node>
    <Assets />
    <Top name="Top">
      <MazeStatus />
      <Energy />
      <Plate />
      <Time />
      <Box />
    </Top>
    <node name="Block" w={750} h={1334} active={false}>
      <Widget left={0} right={0} top={0} bottom={0} />
      <Block />
    </node>
    <Bottom name="Bottom">
      <node name="Left" y={BUTTONS}>
        <node name="Container">
          <BackButton name="Back" x={-301} />
          <Tool name="Revive" x={-180} icon="Textures/Home/Menu/revive" text="复活" />
        </node>
      </node>
      <node name="Right" y={BUTTONS}>
        <node name="Container">
          <Tool name="Backpack" x={179} icon="Textures/Home/Menu/backpack" text="法宝" />
          <Tool name="Hero" x={300} icon="Textures/UI/icon/tab_hero" text="英雄" />
        </node>
      </node>
    </Bottom>
  </node>
)
