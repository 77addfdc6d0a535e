import { Animation, Layout } from '#engine'
import type { NodeAttrs } from '#engine/jsx-runtime'
import { BoxSelectionItem } from '#fight/ui/treasure/BoxSelectionItem'
import { Layouter } from '#framework/lists/Layouter'
import RewardCell from '#prefabs/Home/Part/RewardCell'
import { Heading } from './Text'

const BOX = 'Textures/Fight/UI/Box'

const opens = {
  length: 0.35,
  tracks: {
    'Lid.scaleY': [
      [0, 0.2],
      [0.2, 1.15],
      [0.35, 1],
    ],
  },
}

/** A niche, 200 × 196. */
const Chest = () => (
  <node name="Box" w={200} h={196}>
    <BoxSelectionItem />
    <sprite w={200} h={196} frame={`${BOX}/niche`} />
    <node name="Container">
      <sprite name="Close" y={-8} w={164} h={151} frame={`${BOX}/closed`} />
      <node name="Open">
        <Animation defaultClip="opens" clips={{ opens }} />
        <sprite w={200} h={196} frame={`${BOX}/niche_lit`} />
        <sprite name="Lid" y={-68} anchorY={0} w={168} h={155} frame={`${BOX}/back`} />
      </node>
      <node from={RewardCell} y={34} scale={0.87} />
      <sprite name="Front" y={-8} w={168} h={155} frame={`${BOX}/front`} />
    </node>
  </node>
)

/** Nine chests to choose from. "Layout" holds them. */
export const Cabinet = (place: NodeAttrs) => (
  <node name="Center" {...place}>
    <sprite w={652} h={640} frame={`${BOX}/cabinet`} slice={40} />
    <node name="Layout" y={3} w={624}>
      <Layout type="grid" limit="columns" count={3} gapX={12} gapY={14} resize="node" />
      <Layouter />
      <Chest />
    </node>
  </node>
)

/** Keys that are left. "Keys" holds one for each. */
export const Purse = (place: NodeAttrs) => (
  <node name="Keys" {...place}>
    <sprite w={440} h={92} frame={`${BOX}/purse`} slice={45} />
    <Heading x={-112} y={2} size={34} on="bare" color="#FFF4DE" text="剩余钥匙" />
    <node name="Keys" x={86}>
      <Layout type="row" gapX={6} resize="node" />
      <Layouter />
      <sprite name="Key" w={68} h={68} frame="Textures/Fight/UI/Elements/box_key" />
    </node>
    <Heading y={-96} size={32} text="点一个宝箱打开" />
  </node>
)
