import { at, Layout, Widget } from '#engine'
import type { NodeAttrs } from '#engine/jsx-runtime'
import { MultiStateNode } from '#framework/display/MultiStateNode'
import { GuajiSpeedChange } from '#home/idle/GuajiSpeedChange'
import { Heading, Pill } from '#prefabs/kit'

const icons = ['gold_0', 'exp'].map(name => `Textures/Home/Item/${name}`)

/** What a minute away brings, before and now. */
const Speed = (place: NodeAttrs) => (
  <node w={440} h={72} {...place}>
    <Pill h={64}>
      <Widget target={at('../Layout')} left={-78} right={-34} />
    </Pill>
    <node name="Layout" x={34} h={64}>
      <Layout type="row" gapX={14} resize="node" />
      <Heading name="From" size={32} color="#D9CBEF" id="guaji_gold_speed" />
      <sprite w={48} h={38} frame="Textures/Fight/UI/Sign/arrow" />
      <Heading name="To" size={42} color="#9BF06A" outlineColor="#1E6B3A" shadowColor="#1E6B3A" id="guaji_gold_speed" />
    </node>
    <sprite name="Icon" w={84} h={84} frame={icons[0]}>
      <Widget target={at('../Layout')} left={-86} />
      <MultiStateNode stateFrames={icons} state={0} />
    </sprite>
  </node>
)

export default (
  <node name="GuajiSpeedChange" w={750} h={1334}>
    <Widget left={0} right={0} top={0} bottom={0} />
    <GuajiSpeedChange />
    <node name="Anchor" y={140} />
    <Speed name="Temp" y={140} />
  </node>
)
