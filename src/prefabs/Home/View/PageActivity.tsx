import { ActivityRow } from '#activities/ActivityRow'
import { PageActivity } from '#activities/PageActivity'
import { at, element, Layout, Mask, Widget } from '#engine'
import { MultiStateNode } from '#framework/display/MultiStateNode'
import { LocalizeRichText } from '#framework/i18n/LocalizeRichText'
import { Layouter } from '#framework/lists/Layouter'
import { Countdown } from '#game/ui/Countdown'
import RedPoint from '#prefabs/Home/Part/RedPoint'
import { Button, Heading, PageTab, PageTabs, Pill } from '#prefabs/kit'
import { Backdrop } from '#prefabs/kit/Backdrop'
import { HelpButton } from '#prefabs/kit/Help'

const ROW = { w: 718, h: 192 }
const LEFT = -80 // of the words, from the middle of a row
const ACT = 244 // middle of the button
const BUTTON = { w: 194, h: 92 }

const Rich = element(LocalizeRichText)

/** What can be won, by the codes of the table. */
const prizes = [
  ...['gold_0', 'jingshi', 'xinghun_0', 'card_purple', 'card_orange', 'card_red'],
  ...['score', 'blood', 'card_any', 'gem_0', 'egg_4', 'food_1'],
].map(name => `Textures/Home/Item/${name}`)

const Prizes = () => (
  <node name="Icons" x={54} y={-51} anchorX={0} h={54}>
    <Layout type="row" gapX={3} rightToLeft resize="node" />
    <Layouter />
    <sprite name="Icon" w={54} h={54} frame="Textures/UI/panel/well" slice={22}>
      <sprite name="State" w={42} h={42}>
        <MultiStateNode stateFrames={prizes} />
      </sprite>
    </sprite>
  </node>
)

/** Grey, and deaf, when no entries are left. */
const Enter = () => (
  <node name="Enter" x={ACT} y={-20} {...BUTTON}>
    <MultiStateNode isNode stateNodes={[at('Open'), at('Used')]} />
    <Button name="Open" meaning="jade" {...BUTTON} size={38} text="">
      <node from={RedPoint} x={92} y={42} />
    </Button>
    <sprite name="Used" {...BUTTON} frame="Textures/UI/button/off_middle" slice={30}>
      <Heading name="Label" y={5} size={38} on="bare" color="#9A95A7" />
    </sprite>
  </node>
)

const Rank = () => (
  <node name="Rank" x={ACT} y={56}>
    <Heading name="None" on="bare" size={23} color="#8A2A2A" id="hd_rank_none" />
    <Rich name="Current" y={12} font="title" size={23} color="#8A2A2A" configId="hd_rank_current" />
    <sprite name="Up" x={-42} y={-16} w={28} h={28} frame="Textures/UI/icon/up" />
    <sprite name="Down" x={-42} y={-16} w={28} h={28} frame="Textures/Fight/Buff/down" />
    <Heading name="Change" x={16} y={-16} on="bare" size={22} />
  </node>
)

/** Nothing glows or moves here: the badge is enough. */
const Row = () => (
  <node name="Activity" {...ROW}>
    <ActivityRow />
    <node name="Picture" x={-215} y={4} w={278} h={ROW.h - 18}>
      <Mask />
      <sprite name="Image" x={-3} w={270} h={186} scale={1.03} />
    </node>
    <sprite name="Bg" {...ROW}>
      <MultiStateNode stateFrames={['locked', 'open'].map(look => `Textures/Home/ActivityRow/${look}`)} />
    </sprite>
    <Heading name="Name" x={LEFT} y={57} anchorX={0} on="bare" size={42} />
    <node name="Time" x={LEFT - 6} y={6}>
      <Pill x={103} w={206} h={42} />
      <sprite x={24} w={32} h={32} frame="Textures/Home/Menu/time" />
      <Heading name="Label" x={46} anchorX={0} on="bare" size={21} color="#FFE9B0">
        <Countdown />
      </Heading>
    </node>
    <node name="Right" x={LEFT}>
      <Heading name="Label" y={-49} anchorX={0} on="bare" size={23} color="#7A4A3A" id="hd_title_hdjl" />
      <Prizes />
      <HelpButton name="Info" meaning="paper" y={59} w={64} h={58} size={34} />
    </node>
    <Enter />
    <Heading name="Vip" x={ACT} y={46} on="bare" size={22} color="#7C4FC0" />
    <Rank />
    <button name="Locked" {...ROW}>
      <sprite name="Lock" x={-225} y={4} w={84} h={84} frame="Textures/UI/icon/lock" />
      <sprite
        name="UnlockTips"
        x={130}
        y={-26}
        w={432}
        h={66}
        frame="Textures/UI/panel/shade"
        slice={20}
        color="#7E7382"
      >
        <Heading name="Label" on="bare" size={28} />
      </sprite>
    </button>
  </node>
)

export default (
  <node name="PageActivity" w={750} h={1334}>
    <Widget left={0} right={0} top={0} bottom={0} />
    <PageActivity />
    <Backdrop h={1668} strip={300} frame="Textures/Home/Bg/pages/activity" />
    <PageTabs name="TabBar">
      <Widget top={112} />
      <PageTab name="Resident" x={-174} y={3} w={346} on id="hd_tab_resident">
        <node from={RedPoint} x={162} y={26} />
      </PageTab>
      <PageTab name="Occasion" x={174} y={3} w={346} id="hd_tab_occasion">
        <sprite name="Lock" x={-100} w={42} h={42} frame="Textures/UI/icon/lock" />
      </PageTab>
    </PageTabs>
    <scroll name="Resident" w={750} h={1012} content={at('view/content')} vertical>
      <Widget top={204} bottom={116} />
      <node name="view" w={750} h={1012}>
        <Widget left={0} right={0} top={0} bottom={0} />
        <Mask />
        <node name="content" anchorY={1} w={750} h={1012}>
          <Widget top={0} />
          <Layout type="column" gapY={8} padTop={8} padBottom={16} resize="node" />
          <Layouter />
          <Row />
        </node>
      </node>
    </scroll>
  </node>
)
