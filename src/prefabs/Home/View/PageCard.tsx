import { at, Layout, Widget } from '#engine'
import { MultiStateNode } from '#framework/display/MultiStateNode'
import { Layouter } from '#framework/lists/Layouter'
import { PageCard } from '#home/heroes/PageCard'
import Card from '#prefabs/Home/Part/Card'
import { Heading } from '#prefabs/kit'
import { Backdrop } from '#prefabs/kit/Backdrop'
import { down, Formation, LibraryTitle, Models } from '#prefabs/kit/Formation'

const planks: [string, string] = ['Textures/UI/panel/plank', 'Textures/Home/Formation/lit']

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

const Title = () => (
  <LibraryTitle>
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
  </LibraryTitle>
)

/** Behind the figures' feet, as wide as the screen. */
const Floor = () => (
  <sprite h={130} frame="Textures/UI/panel/white" color="#7A3A2E">
    <Widget left={0} right={0} top={550} />
  </sprite>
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
    <Formation card={Card} boards={planks} h={1210} bottom={112} back={<Floor />}>
      <Backdrop anchorY={1} h={560} strip={667} frame="Textures/Home/Bg/pages/hero" />
      <node name="Group" x={-355} y={down(137)} anchorX={0} w={190} h={64}>
        <Layout type="row" gapX={8} />
        <Layouter />
        <Group />
      </node>
      <Models y={down(408)} />
      <Title />
    </Formation>
  </node>
)
