import { at, Layout, Mask, ScrollView, Widget } from '#engine'
import type { NodeAttrs } from '#engine/jsx-runtime'
import { Button, Heading, Panel, TitlePlate, Well } from '#prefabs/kit'
import Dim from '../Parts/Dim'
import RelicMedal from '../Parts/RelicMedal'

const Sign = ({ y, text }: { y: number; text: string }) => (
  <Heading on="bare" x={-299} y={y} anchorX={0} size={32} color="#8A2A2A" text={text} />
)

/** The player's own medals, four in a row. */
const Relics = () => (
  <Well name="Relics" y={152} w={618} h={404}>
    <ScrollView content={at('view/content')} />
    <node name="view" w={612} h={396}>
      <Mask />
      <node name="content" y={198} w={612} anchorY={1}>
        <Layout
          type="grid"
          limit="columns"
          count={4}
          padLeft={23}
          padTop={10}
          padBottom={10}
          gapX={38}
          gapY={18}
          resize="node"
        />
        <node from={RelicMedal} name="Relic" />
      </node>
    </node>
  </Well>
)

const Gain = (p: NodeAttrs & { text?: string }) => (
  <Heading size={28} color="#9BF06A" outlineColor="#1E6B3A" shadowColor="#1E6B3A" {...p} />
)
const Star = () => (
  <sprite name="Star" w={118} h={104} frame="Textures/Fight/UI/Settle/board" slice={32}>
    <sprite x={-16} y={20} w={42} h={42} frame="Textures/UI/icon/star" />
    <Heading name="Count" x={21} y={18} size={34} />
    <node name="Bonus" y={-24}>
      <Layout type="row" resize="node" />
      <Gain text="+" />
      <Gain name="Value" />
    </node>
  </sprite>
)

const sound = { x: 261, y: -280, w: 92, h: 46 }

export default (
  <node name="PauseView" w={750} h={1334}>
    <Widget left={0} right={0} top={0} bottom={0} />
    <node from={Dim} />
    <Panel name="Content" y={-11} w={670} h={976}>
      <TitlePlate y={490} w={300} h={96} size={54} tassels text="暂停" />
      <Sign y={386} text="本局法宝" />
      <Heading name="Count" on="bare" x={-153} y={385} anchorX={0} size={32} color="#D9541E" />
      <Relics />
      <Heading name="Empty" on="bare" y={152} size={30} color="#A0715A" text="还没有法宝" />
      <Sign y={-92} text="英雄升星加成" />
      <node name="Stars" y={-174} h={104}>
        <Layout type="row" gapX={7} resize="node" />
        <Star />
      </node>
      <Sign y={-280} text="声音" />
      <sprite name="SoundOn" {...sound} frame="Textures/UI/toggle/on" />
      <sprite name="SoundOff" {...sound} frame="Textures/UI/toggle/off" />
      <Button name="Home" meaning="red" x={-200} y={-392} w={206} h={104} size={42} text="放弃" />
      <Button name="Continue" x={111} y={-392} w={384} h={104} size={54} text="继续" />
    </Panel>
  </node>
)
