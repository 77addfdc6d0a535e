import { at, element, Layout, Mask, ScrollView, Widget } from '#engine'
import { LocalizeRichText } from '#framework/i18n/LocalizeRichText'
import { VirtualList } from '#framework/lists/VirtualList'
import { Countdown } from '#game/ui/Countdown'
import { ArenaMain } from '#modes/arena/ArenaMain'
import GuanYu from '#prefabs/Fight/Entity/@bd_guanyu/GuanYu'
import LvBu from '#prefabs/Fight/Entity/@bd_lvbu/LvBu'
import RedPoint from '#prefabs/Home/Part/RedPoint'
import { BackButton, Button, Heading, Pill, Sheet, SideButton, TitlePlate } from '#prefabs/kit'
import { Actor } from '#prefabs/kit/Actor'
import { Backdrop } from '#prefabs/kit/Backdrop'
import { BEYOND, BlockAll, Clear } from '#prefabs/kit/Clear'
import { hold } from '#prefabs/kit/Figure'
import { HelpButton } from '#prefabs/kit/Help'
import { RankRow } from '#prefabs/kit/Player'
import { ArenaFormTips } from '../Part/ArenaFormTips'

const ARENA = 'Textures/Home/Arena'
const SHEET = 470 // from the upper edge
const FOOT = 276

const Rich = element(LocalizeRichText)

/** Two fight, everybody watches. */
const Scene = () => (
  <Backdrop anchorY={1} h={690} strip={240} above frame={`${ARENA}/hall`}>
    <Widget top={0} />
    <sprite y={-426} w={600} h={210} frame={`${ARENA}/ring`} />
    {[-1, 1].map(side => (
      <sprite x={side * 316} y={-366} w={150} h={173} frame={`${ARENA}/drum`} />
    ))}
    {[-104, 108].map(x => (
      <sprite x={x} y={-390} w={150} h={40} frame="Textures/UI/shine/shadow" />
    ))}
    <Actor of={GuanYu} x={-104} y={-396} size={124} yaw={36} clip={hold('slash')} />
    <Actor of={LvBu} x={108} y={-396} size={124} yaw={-36} clip={hold('slash')} />
  </Backdrop>
)

const Ranking = () => (
  <node name="List" w={730} h={1334 - SHEET - FOOT}>
    <Widget top={SHEET + 34} bottom={FOOT - 6} />
    <ScrollView content={at('view/content')} />
    <VirtualList />
    <node name="view" anchorY={1} w={730} h={600}>
      <Widget left={0} right={0} top={0} bottom={0} />
      <Mask />
      <node name="content" anchorY={1} w={730} h={600}>
        <Layout type="column" gapY={6} padTop={4} />
        <RankRow faces star w={718} />
      </node>
    </node>
  </node>
)

export default (
  <node name="ArenaMain" w={750} h={1334}>
    <Clear />
    <ArenaMain />
    <BlockAll />
    <Scene />
    <Sheet w={770} h={1000}>
      <Widget left={-10} right={-10} top={SHEET} bottom={-BEYOND} />
    </Sheet>
    <Ranking />
    <node name="Top" w={750} h={0}>
      <Widget top={0} />
      <TitlePlate y={-60} w={330} h={92} size={54} id="arena_title" />
      <Pill name="Area" y={-128} w={210} h={46}>
        <Heading name="Label" on="bare" size={26} color="#FFE9B0" id="arena_area" />
      </Pill>
      <SideButton name="Defend" x={-317} y={-58} icon="Textures/Home/Menu/defend" id="arena_defend" />
      <SideButton name="Reward" x={317} y={-58} icon="Textures/Home/Menu/gift" id="arena_reward" />
      <HelpButton name="Info" x={317} y={-164} />
      <Pill name="Time" y={-SHEET} w={340} h={54}>
        <sprite x={-130} w={40} h={40} frame="Textures/Home/Menu/hourglass" />
        <Rich name="Label" x={18} size={26} color="#FFF4DE" configId="arena_season">
          <Countdown />
        </Rich>
      </Pill>
    </node>
    <node name="Bottom" w={750} h={0}>
      <Widget bottom={0} />
      <sprite y={FOOT - 100} w={4000} h={200} frame="Textures/Fight/UI/Elements/shelf" />
      <sprite y={-60} w={4000} h={290} frame="Textures/UI/panel/white" color="#A32B2C" />
      <RankRow name="Me" y={200} w={718} faces own star unrankedId="arena_unranked" />
      <BackButton name="Back" x={-301} y={78} />
      <Button name="Challenge" x={-41} y={80} w={384} h={116} size={58} id="arena_challenge" />
      <Button name="Records" meaning="jade" x={264} y={78} w={190} h={100} size={42} id="arena_records">
        <node from={RedPoint} name="Red" x={82} y={42} />
      </Button>
    </node>
    <ArenaFormTips />
  </node>
)
