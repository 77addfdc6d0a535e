import { at, Block, Layout, type Prefab, Widget } from '#engine'
import type { NodeAttrs } from '#engine/jsx-runtime'
import { SettleReward } from '#fight/ui/settle/SettleReward'
import { KvWidget, SafeType } from '#framework/layout/KvWidget'
import { Layouter } from '#framework/lists/Layouter'
import { FitRow } from './FitRow'
import { Sheet } from './Panel'
import { Rule } from './Rule'

/** A fight's result: "Content" holds its outcomes and what they share. */
export const Settled = ({ name, view, children }: NodeAttrs & { view: NodeAttrs['children'] }) => (
  <node name={name} w={750} h={1334}>
    <Widget left={0} right={0} top={0} bottom={0} />
    <Block />
    {view}
    <node name="Content" w={750} h={1334}>
      <KvWidget bottom={0} safeBottom={SafeType.ADD} />
      {children}
    </node>
  </node>
)

/** Won or lost: a scene above a sheet of paper, whose edge may lie lower, and what stands on both. */
export const Outcome = ({ scene, low = 0, children, ...p }: NodeAttrs & { scene: Prefab; low?: number }) => (
  <node {...p}>
    {scene}
    <Sheet y={-480 - low} w={760} h={1163}>
      <Widget left={-5} right={-5} target={at('../../..')} />
    </Sheet>
    {children}
  </node>
)

/** How a lost fight's scene is enlarged, as there is little to tell below it. */
export const near = { scale: 1.25, y: -144 }
export const NEAR = 119 // by which the paper is lower then

/** The night board on the paper's edge that tells what was reached. */
export const Board = ({ h = 132, ...p }: NodeAttrs) => (
  <sprite w={690} h={h} frame="Textures/Fight/UI/Settle/board" slice={32} {...p} />
)

const CELL = 115
const LARGER = 1.2
const ROOM = 710

/** A heading, and below it what was won: "RewardList/Content" is a `Layouter` of `SettleReward`. */
export const Loot = (place: NodeAttrs) => (
  <node name="Loot" {...place}>
    <node name="RewardTitle">
      <node>
        <Rule text="战利品" />
      </node>
    </node>
    <node name="RewardList" y={-110} scale={LARGER}>
      <node name="Content">
        <Layout type="row" gapX={15} resize="node" />
        <FitRow room={ROOM / LARGER} />
        <Layouter />
        <node name="Slot" w={CELL} h={CELL}>
          <SettleReward />
        </node>
      </node>
    </node>
  </node>
)

/** Somebody of a scene, with his shadow. */
export const Spot = ({ size, children, ...place }: NodeAttrs & { size: number }) => (
  <node {...place}>
    <sprite w={size} h={size * 0.28} frame="Textures/UI/shine/shadow" />
    {children}
  </node>
)
