// Every component of the framework that shows something, as a page of pictures.
import '#framework/Kavrel'
import { at, Component, Layout, Mask, type Node, register, ScrollView } from '#engine'
import { MultiStateNode } from '#framework/display/MultiStateNode'
import { SpriteCustomShader } from '#framework/display/SpriteCustomShader'
import { LocalizeRichText } from '#framework/i18n/LocalizeRichText'
import { GuideMask } from '#framework/input/GuideMask'
import { KvLayout } from '#framework/layout/KvLayout'
import { Layouter } from '#framework/lists/Layouter'
import { VirtualList } from '#framework/lists/VirtualList'
import { Body, Cell, cellFrames, Panel, Well } from '#prefabs/kit'

const coin = 'Textures/Home/Item/gold_0'

const fill = (node: Node, i: number) => {
  node.find('Amount')!.get<{ text: string } & Component>('Label')!.text = String(i + 1)
  node.get(MultiStateNode)!.setState(i % cellFrames.length)
}

/** Does what a screen would do: fills lists, switches states, opens the mask. */
class ComponentsPage extends Component {
  override start(): void {
    const { node } = this
    for (const list of node.all(VirtualList)) {
      list.init({ onRender: fill })
      list.refresh(list.hCenterify ? 3 : 1000)
      if (list.snap) list.scrollToItem(500, 0)
    }
    for (const list of node.all(Layouter)) {
      list.init({ onRender: fill })
      list.refresh(4)
    }
    const text = '击败<color=#D9541E>灯灵王</color>，得<img=coin/>60，<size=34>再来一次</size>，<b>大奖</b>等你来拿'
    for (const rich of node.all(LocalizeRichText)) rich.setString(text)
    node.first(GuideMask)!.show(node.find('Mask/Target')!.worldPos, 130, 130, null, false)
  }
}
register({ ComponentsPage })

const Item = () => (
  <Cell name="Item" w={90} icon={coin}>
    <MultiStateNode stateFrames={cellFrames.map(frame => `${frame}_small`)} />
  </Cell>
)

const Title = ({ text, y }: { text: string; y: number }) => <Body y={y} size={18} color="#E6FFF6" text={text} />

type Box = { x: number; y: number; w: number; h: number }

/** A window of that size onto a list whose content is anchored on its leading edge. */
const List = ({ row, list, layout, ...box }: Box & { row?: boolean; list?: object; layout?: object }) => (
  <Well {...box}>
    <ScrollView content={at('view/content')} vertical={!row} horizontal={!!row} />
    <VirtualList {...list} />
    <node name="view" w={box.w - 20} h={box.h - 20}>
      <Mask />
      <node name="content">
        <Layout type={row ? 'row' : 'column'} gapX={12} gapY={12} {...layout} />
        <Item />
      </node>
    </node>
  </Well>
)

/** A mask over a part of the page, with covers that darken. */
const Guide = () => (
  <node name="Mask" y={-500} w={700} h={300}>
    <Panel w={700} h={300} />
    <Body x={-200} size={26} text="洞外都被盖住" />
    <Cell name="Target" x={150} y={20} icon={coin} />
    <node name="Guide" w={700} h={300}>
      <GuideMask />
      <node name="Center" />
      <node name="CenterCircle" />
      {[
        ['Left', 1, 0.5],
        ['Right', 0, 0.5],
        ['Top', 0.5, 0],
        ['Bottom', 0.5, 1],
      ].map(([name, x, y]) => (
        <sprite
          name={`${name}`}
          anchorX={Number(x)}
          anchorY={Number(y)}
          frame="Textures/UI/panel/white"
          color="#1E1230"
          alpha={204}
        />
      ))}
    </node>
  </node>
)

export default (
  <node name="Components" w={750} h={1334}>
    <ComponentsPage />
    <Title y={645} text="VirtualList：一千格网格 · 一千行" />
    <List x={-130} y={470} w={420} h={310} layout={{ type: 'grid', gapX: 13, gapY: 13 }} />
    <List x={220} y={470} w={240} h={310} />
    <Title y={290} text="停在第 501 格 · 三个居中" />
    <node name="Stop" x={-170} y={210} />
    <List x={-170} y={210} w={340} h={120} row list={{ snap: true, snapTarget: at('../Stop') }} />
    <List x={190} y={210} w={340} h={120} row list={{ hCenterify: true }} />
    <Title y={125} text="Layouter + KvLayout：间隔按 1:1:1 与 0:1:0" />
    {[1, 0].map((weight, i) => (
      <node y={60 - i * 100} w={700} h={90}>
        <Well w={700} h={94} />
        <node w={700} h={90}>
          <KvLayout type="row" beginWeight={weight} endWeight={weight} />
          <Layouter />
          <Item />
        </node>
      </node>
    ))}
    <Title y={-110} text="LocalizeRichText：原宽与缩到 300 · SpriteCustomShader" />
    <Panel y={-210} w={700} h={160}>
      <node x={-20} y={35}>
        <LocalizeRichText size={26} color="#3A2238" images={{ coin }} />
      </node>
      <node x={-190} y={-35}>
        <LocalizeRichText size={26} color="#3A2238" images={{ coin }} shrinkWidth={300} />
      </node>
      <sprite x={200} y={-25} w={90} h={90} frame={coin} shader="light">
        <SpriteCustomShader />
      </sprite>
    </Panel>
    <Title y={-320} text="GuideMask" />
    <Guide />
  </node>
)
