import { at, Layout, Widget } from '#engine'
import { MultiStateNode } from '#framework/display/MultiStateNode'
import { KvWidget, SafeType } from '#framework/layout/KvWidget'
import { Layouter } from '#framework/lists/Layouter'
import { Grayable } from '#game/parts/Grayable'
import { Countdown } from '#game/ui/Countdown'
import { BottomTab } from '#home/shell/BottomTab'
import { Home } from '#home/shell/Home'
import { TopAttr } from '#home/shell/TopAttr'
import Menu from '#prefabs/Home/Part/Menu'
import RedPoint from '#prefabs/Home/Part/RedPoint'
import { Bar, Heading } from '#prefabs/kit'
import { Clear, Lacquer } from '#prefabs/kit/Clear'

const TOP = 104
const BOTTOM = 124
const TAB = 126
const icons = ['activity', 'hero', 'chapter', 'advisor', 'pet', 'shop'].map(name => `Textures/UI/icon/tab_${name}`)

/** Where a finger may land; larger than what it means. */
const Area = (p: { name: string; x?: number; w: number }) => <node {...p} h={96} />

const Currency = ({ name, icon, x }: { name: string; icon: string; x: number }) => (
  <node name={name} x={x} y={9}>
    <sprite w={146} h={46} frame="Textures/UI/pill/lacquer" slice={23} />
    <Area name="Button" w={170} />
    <sprite name="Icon" x={-70} w={50} h={50} frame={icon} />
    <Heading name="Amount" x={-2} w={84} h={34} size={25} overflow="shrink" />
    <Heading name="AmountLong" x={12} w={112} h={34} size={25} overflow="shrink" active={false} />
    <sprite name="Add" x={58} w={36} h={36} frame="Textures/UI/home/plus" active={false} />
  </node>
)

const Top = () => (
  <node name="TopAttr" w={750} h={TOP}>
    <KvWidget left={0} right={0} top={0} safeTop={SafeType.ADD} />
    <TopAttr />
    <Lacquer frame="Textures/UI/home/top" h={TOP} slice={60} beyond={1} />
    <node name="Level" x={-240} y={9}>
      <sprite w={128} h={46} frame="Textures/UI/pill/lacquer" slice={23} />
      <Bar name="Progress" x={7} w={104} h={34} colour="blue" text="" />
      <Area name="Button" x={-10} w={180} />
      <sprite x={-85} w={76} h={80} frame="Textures/UI/home/level" />
      <Heading name="Level" x={-85} y={1} on="gold" size={32} />
      <sprite name="Reward" x={-56} y={-26} w={44} h={44} frame="Textures/Home/Menu/gift" />
      <node name="NewbieArea" x={-85} w={90} h={90} />
    </node>
    <node name="Tili" x={-72} y={9}>
      <sprite w={150} h={46} frame="Textures/UI/pill/lacquer" slice={23} />
      <Area name="Button" w={174} />
      <sprite name="Icon" x={-70} w={54} h={54} frame="Textures/Home/Item/tili" />
      <node name="Text" x={8} w={90}>
        <Layout type="column" gapY={-9} resize="node" />
        <Heading name="Amount" size={25} />
        <Heading name="CountDown" size={20} color="#FFD9A0" active={false}>
          <Countdown />
        </Heading>
      </node>
    </node>
    <Currency name="Gold" x={114} icon="Textures/UI/price/gold" />
    <Currency name="Diamond" x={290} icon="Textures/UI/price/gem" />
  </node>
)

const Tabs = () => (
  <node name="BottomTab" w={750} h={BOTTOM}>
    <KvWidget left={0} right={0} bottom={0} safeBottom={SafeType.ADD} />
    <BottomTab bgLayouter={at('Grounds', Layouter)} fgLayouter={at('Tabs', Layouter)} selectCover={at('Chosen')} />
    <Lacquer frame="Textures/UI/home/bottom" h={BOTTOM} slice={0} beyond={-1} />
    {[1, 2, 3, 4, 5].map(i => (
      <sprite x={i * TAB - 378} y={-14} w={4} h={76} frame="Textures/UI/home/tab_line" />
    ))}
    <node name="Grounds" w={750} h={BOTTOM}>
      <Layouter />
      <node name="Ground" w={TAB + 4} h={BOTTOM}>
        <MultiStateNode isNode stateNodes={[at('Locked'), at('Open'), at('Bright')]} />
        <sprite
          name="Locked"
          y={-14}
          w={TAB - 6}
          h={92}
          frame="Textures/UI/panel/shade"
          slice={20}
          color="#5E1425"
          alpha={90}
        />
        <node name="Open" />
        <sprite name="Bright" y={-14} w={118} h={98} frame="Textures/UI/home/tab_new" />
      </node>
    </node>
    <sprite name="Chosen" y={5} w={138} h={146} frame="Textures/UI/home/tab" />
    <node name="Tabs" w={750} h={BOTTOM}>
      <Layouter />
      <node name="Tab" w={TAB + 4} h={BOTTOM}>
        <sprite name="Icon" w={88} h={88}>
          <MultiStateNode stateFrames={icons} />
          <Grayable />
        </sprite>
        <Heading name="Label" y={-34} on="gold" size={32} id="home_tab_card" />
        <node from={RedPoint} name="Red" x={38} y={26}>
          <MultiStateNode stateFrames={['Textures/UI/badge/red', 'Textures/UI/badge/green']} />
        </node>
        <node name="NewbieArea" w={TAB} h={BOTTOM} />
      </node>
    </node>
  </node>
)

export default (
  <node name="Home" w={750} h={1334}>
    <Widget left={0} right={0} top={0} bottom={0} />
    <Home />
    <node name="Middle" w={750} h={1334}>
      <Clear />
    </node>
    <Top />
    <Tabs />
    <node from={Menu} />
  </node>
)
