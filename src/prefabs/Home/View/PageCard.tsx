import { at, Layout, Mask, ScrollView, Widget } from '#engine'
import { MultiStateNode } from '#framework/display/MultiStateNode'
import { Layouter } from '#framework/lists/Layouter'
import { ModelSlot } from '#game/ui/ModelSlot'
import { PageCard } from '#home/heroes/PageCard'
import Card from '#prefabs/Home/Part/Card'
import { Heading, Sheet } from '#prefabs/kit'
import { Backdrop } from '#prefabs/kit/Backdrop'

const planks = ['Textures/UI/panel/plank', 'Textures/Home/Formation/lit']
const TOP = 736 // units from the upper edge of the page to the first cards of the library
const PITCH = 176 // from card to card

/** Distances are from the upper edge of the page, as the whole list scrolls below it. */
const down = (y: number) => -y

const Group = () => (
  <node name="Group" w={58} h={64}>
    <MultiStateNode isNode stateNodes={[at('On'), at('Off')]} state={1} />
    <sprite name="On" w={58} h={50} frame="Textures/UI/tab/group_on" slice={20}>
      <Heading name="Label" y={3} on="gold" size={30} id="card_group" />
    </sprite>
    <sprite name="Off" w={58} h={50} frame="Textures/UI/tab/group_off" slice={20}>
      <Heading name="Label" y={3} on="jade" size={30} id="card_group" />
    </sprite>
  </node>
)

const Stage = () => (
  <node name="Models" y={down(408)} w={4 * PITCH}>
    <Layout type="row" />
    <Layouter />
    <node name="Slot" w={PITCH} h={10}>
      <sprite name="Shadow" y={2} w={124} h={36} frame="Textures/UI/shine/shadow" />
      <node name="Model">
        <ModelSlot />
      </node>
    </node>
  </node>
)

const Title = () => (
  <node name="TitleLib" y={down(694)} w={750} h={76}>
    <Heading x={-347} anchorX={0} size={36} on="bare" color="#8A2A2A" id="card_title_lib" />
    <Heading
      name="Collect"
      x={-224}
      anchorX={0}
      y={-3}
      size={24}
      on="bare"
      color="#D9541E"
      id="card_title_lib_collect"
    />
    <node name="Filter" x={188} w={320} h={68}>
      <Layout type="row" />
      <Layouter />
      <node name="Soul" w={64} h={68}>
        <sprite name="Icon" w={54} h={54} />
        <sprite name="Selected" w={66} h={66} frame="Textures/Home/Formation/ring" />
      </node>
    </node>
    <sprite y={-38} w={710} h={3} frame="Textures/UI/panel/white" color="#E7C78F" />
  </node>
)

const Cards = ({ name, y, rows }: { name: string; y: number; rows?: boolean }) => (
  <node name={name} y={y} anchorY={rows ? 1 : 0.5} w={4 * PITCH - 14} h={186}>
    {rows ? (
      <Layout type="grid" limit="columns" count={4} gapX={14} gapY={22} padTop={14} resize="node" />
    ) : (
      <Layout type="row" gapX={14} />
    )}
    <Layouter />
    <node from={Card} />
  </node>
)

export default (
  <node name="PageCard" w={750} h={1334}>
    <Widget left={0} right={0} top={0} bottom={0} />
    <PageCard />
    <sprite w={750} h={1334} frame="Textures/UI/panel/white" color="#F8E6C2">
      <Widget left={0} right={0} top={0} bottom={0} />
    </sprite>
    <sprite anchorY={1} w={750} h={560} frame="Textures/UI/panel/white" color="#3DB7A4">
      <Widget left={0} right={0} top={-200} />
    </sprite>
    <node name="ScrollView" w={750} h={1210}>
      <Widget left={0} right={0} top={0} bottom={112} />
      <ScrollView content={at('view/content')} />
      <node name="view" anchorY={1} w={750} h={1210}>
        <Widget left={0} right={0} top={0} bottom={0} />
        <Mask />
        <node name="content" anchorY={1} w={750} h={1210}>
          <Widget left={0} right={0} />
          <sprite h={130} frame="Textures/UI/panel/white" color="#7A3A2E">
            <Widget left={0} right={0} top={550} />
          </sprite>
          <Sheet name="Paper" w={770} anchorY={1}>
            <Widget left={-10} right={-10} top={656} bottom={-400} />
          </Sheet>
          <node name="Top" anchorY={1} w={750} h={TOP}>
            <Backdrop anchorY={1} h={560} strip={667} frame="Textures/Home/Bg/pages/hero" />
            <node name="Group" x={-355} y={down(137)} anchorX={0} w={190} h={64}>
              <Layout type="row" gapX={8} />
              <Layouter />
              <Group />
            </node>
            <Stage />
            <Title />
            <sprite name="CardsBg" y={down(539)} w={734} h={222} frame={planks[0]} slice={40}>
              <MultiStateNode stateFrames={planks} state={0} />
            </sprite>
            <Cards name="Cards" y={down(535)} />
          </node>
          <Cards name="Lib" y={down(TOP)} rows />
        </node>
      </node>
      <node name="Choose" active={false} anchorY={1} w={750} h={560}>
        <Widget left={0} right={0} top={656} />
        <Heading y={-80} size={32} on="bare" color="#8A2A2A" id="card_choose_tips" />
        <node name="Pos" y={-280} scale={1.25}>
          <node from={Card} />
        </node>
      </node>
    </node>
  </node>
)
