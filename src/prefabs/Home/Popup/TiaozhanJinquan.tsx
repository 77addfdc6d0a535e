import { at, Layout, Mask, Widget } from '#engine'
import { MultiStateNode } from '#framework/display/MultiStateNode'
import { Layouter } from '#framework/lists/Layouter'
import { VirtualList } from '#framework/lists/VirtualList'
import { Countdown } from '#game/ui/Countdown'
import { TiaozhanJinquan } from '#modes/pass/TiaozhanJinquan'
import { ROW } from '#modes/pass/track'
import SunWuKong from '#prefabs/Fight/Entity/@bd_sunwukong/SunWuKong'
import {
  BackButton,
  Bar,
  Button,
  CostButton,
  Heading,
  PageTab,
  PageTabs,
  Pill,
  Sheet,
  Tag,
  TitlePlate,
} from '#prefabs/kit'
import { Actor, cheers } from '#prefabs/kit/Actor'
import { Backdrop } from '#prefabs/kit/Backdrop'
import { Chest } from '#prefabs/kit/Chest'
import { BEYOND, BlockAll, Clear } from '#prefabs/kit/Clear'
import JinquanCell from '../Part/JinquanCell'
import JinquanTask from '../Part/JinquanTask'
import RedPoint from '../Part/RedPoint'

const PASS = 'Textures/Home/PassTrack'
const levels = [0, 1].map(state => `${PASS}/level_${state}`)
const SMALLER = 0.72 // the whole list
const WIDEST = 4000 / SMALLER
const LIST = { top: 306, bottom: 192 } // from the edges of the screen
const ROOM = { w: 750, h: 836 }
const VIEW = { w: ROOM.w / SMALLER, h: ROOM.h / SMALLER }
const TRACK = 300 // from the rail to either track

/** The next level's number; a star when there is none. */
const Next = ({ name, x, w, size }: { name: string; x: number; w: number; size: number }) => (
  <sprite name={name} x={x} w={w} h={w * 1.04} frame={levels[1]!}>
    <sprite name="Max" active={false} y={w / 18} w={w * 0.56} h={w * 0.56} frame="Textures/UI/icon/star" />
    <Heading name="Label" y={w / 18} size={size} on="gold" />
  </sprite>
)

/** Free on the left, paid on the right. */
const LevelRow = () => (
  <node name="Row" w={VIEW.w} h={ROW}>
    <node name="Heading">
      <TitlePlate x={-TRACK} w={250} h={88} size={46} colour="jade" id="jq_track_free" />
      <TitlePlate x={TRACK} w={290} h={96} size={50} colour="red" id="jq_track_paid" />
    </node>
    <node name="Level">
      <sprite name="Stripe" w={WIDEST} h={ROW} frame="Textures/UI/panel/white" color="#C98F4E" alpha={36} />
      <sprite name="Marker" w={110} h={115} frame={levels[1]!}>
        <MultiStateNode stateFrames={levels} state={1} />
        <sprite name="Icon" y={6} w={62} h={62} frame="Textures/UI/icon/star" />
        <Heading name="Label" y={6} size={52} on="gold" />
      </sprite>
      <node name="Final" x={-190}>
        <Chest x={-158} y={-60} size={90} open />
        <Heading x={36} y={10} size={40} on="gold" id="jq_final" />
      </node>
      <node from={JinquanCell} name="Free" x={-TRACK} />
      <node from={JinquanCell} name="Paid" x={TRACK} />
    </node>
  </node>
)

/** Lies below the rows and moves along with them. */
const Track = () => (
  <node name="Track">
    <sprite name="Silk" x={TRACK} anchorY={1} w={330} h={ROW} frame={`${PASS}/silk`} slice={30} />
    {/* half a row higher than the list, so that it ends between two levels */}
    <node name="Progress" y={ROW / 2}>
      <sprite name="Rail" anchorY={1} w={40} h={ROW} frame={`${PASS}/rail`} slice={14} />
      <sprite name="Fill" anchorY={1} w={28} h={ROW} frame={`${PASS}/rail_fill`} slice={10} />
      <node name="Divider">
        <sprite w={WIDEST} h={16} frame={`${PASS}/line`} slice={6} />
        <CostButton
          name="Buy"
          w={264}
          h={100}
          size={38}
          id="jq_dlg_unlock_title"
          cost=""
          currency="Textures/UI/price/gem"
        />
      </node>
    </node>
  </node>
)

const Rewards = () => (
  <node name="Rewards" anchorY={1} {...ROOM}>
    <Widget left={0} right={0} {...LIST} />
    <Mask />
    <scroll name="List" scale={SMALLER} anchorY={1} {...VIEW} content={at('view/content')} horizontal={false} vertical>
      <VirtualList />
      <node name="view" anchorY={1} {...VIEW}>
        <Widget left={0} right={0} top={0} bottom={0} />
        <node name="content" anchorY={1} {...VIEW}>
          <Layout type="column" />
          <LevelRow />
        </node>
      </node>
    </scroll>
    <Track />
    {/* on the rail, where it hides no reward */}
    <Button name="Jump" active={false} w={96} h={96}>
      <Widget bottom={24} />
      <sprite name="Max" active={false} w={52} h={52} frame="Textures/UI/icon/star" />
      <Heading name="Label" y={3} size={40} on="gold" />
    </Button>
  </node>
)

const Section = ({ name, title }: { name: string; title: string }) => (
  <node name={name}>
    <Heading x={-347} anchorX={0} size={34} on="bare" color="#8A2A2A" id={title} />
    <Pill name="Time" x={218} w={270} h={44}>
      <sprite x={-110} w={32} h={32} frame="Textures/Home/Menu/time" />
      <Heading name="Label" x={14} on="bare" size={24} color="#FFE9B0" id="jq_renewal">
        <Countdown />
      </Heading>
    </Pill>
    <node name="List" y={-36} anchorY={1} w={714} h={108}>
      <Layouter />
      <Layout type="column" gapY={8} resize="node" />
      <node from={JinquanTask} />
    </node>
  </node>
)

const Tasks = () => (
  <scroll name="Tasks" anchorY={1} {...ROOM} content={at('content')} horizontal={false} vertical>
    <Widget left={0} right={0} {...LIST} />
    <Mask />
    <node name="content" anchorY={1} {...ROOM}>
      <Section name="Daily" title="jq_daily" />
      <Section name="Season" title="jq_season" />
    </node>
  </scroll>
)

const Header = () => (
  <node name="Header" w={750} h={0}>
    <Widget top={0} />
    <Backdrop anchorY={1} h={620} strip={120} above frame={`${PASS}/stage`} />
    <sprite x={-242} y={-295} w={150} h={40} frame="Textures/UI/shine/shadow" />
    <Actor of={SunWuKong} x={-242} y={-305} size={116} yaw={24} clip={cheers} />
    <Chest x={258} y={-295} size={66} open />
    <Button name="Active" x={12} y={-251} w={270} h={94}>
      <sprite x={-130} y={12} w={84} h={112} angle={10} frame={`${PASS}/token`}>
        <Heading y={-2} size={46} on="lacquer" color="#FFF1C4" id="jq_token" />
      </sprite>
      <Heading x={24} y={20} on="gold" size={36} id="jq_activate" />
      <Heading name="Price" x={24} y={-17} on="gold" size={30} color="#FFF6C9" />
    </Button>
    <TitlePlate y={-58} w={330} h={90} size={54} id="jq_title" />
    <Pill name="Time" y={-126} w={310} h={46}>
      <sprite x={-122} w={34} h={34} frame="Textures/Home/Menu/hourglass" />
      <Heading name="Label" x={16} on="bare" size={25} color="#FFE9B0" id="jq_season_left">
        <Countdown />
      </Heading>
    </Pill>
  </node>
)

const Footer = () => (
  <node name="Footer" w={750} h={0}>
    <Widget bottom={0} />
    <sprite y={-60} w={4000} h={290} frame="Textures/UI/panel/white" color="#A32B2C" />
    <sprite y={94} w={4000} h={200} frame="Textures/Fight/UI/Elements/shelf" />
    <node name="Medals" y={142}>
      <Bar name="ProgressBar" x={-6} w={560} h={38} colour="gold">
        <Heading name="Label" size={27} id="jq_medals" />
      </Bar>
      <sprite x={-296} w={76} h={76} frame="Textures/Home/Item/medal" />
      <Next name="Next" x={290} w={72} size={34} />
    </node>
    <BackButton name="Back" x={-309} y={58} scale={0.84} />
    <PageTabs name="Tabs" x={52} y={58} w={612}>
      <PageTab name="Rewards" x={-150} w={292} id="jq_tab_reward">
        <node from={RedPoint} x={126} y={26} />
      </PageTab>
      <PageTab name="Tasks" x={150} w={292} id="jq_tab_task">
        <Tag name="New" active={false} x={112} y={26} w={52} h={34} id="jq_task_new" />
      </PageTab>
    </PageTabs>
  </node>
)

export default (
  <node name="TiaozhanJinquan" w={750} h={1334}>
    <Clear />
    <TiaozhanJinquan />
    <BlockAll />
    <Header />
    <Sheet w={770}>
      <Widget left={-10} right={-10} top={300} bottom={-BEYOND} />
    </Sheet>
    <Rewards />
    <Tasks />
    <Footer />
  </node>
)
