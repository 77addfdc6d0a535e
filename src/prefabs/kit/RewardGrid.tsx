import { at, Layout, Mask } from '#engine'
import type { NodeAttrs } from '#engine/jsx-runtime'
import { VirtualList } from '#framework/lists/VirtualList'
import RewardCell from '#prefabs/Home/Part/RewardCell'

const PITCH = { x: 160, y: 152 }
const CELL = 138
const OWN = 115 // of a cell as it is drawn
const OUTER = (CELL - OWN) / 2 + 12 // by which it reaches beyond its place, with the flag in its corner
const W = 740

/** Rewards in rows of four, for `fillRewards`. More rows than fit are scrolled to. */
export const RewardGrid = ({ h = 326, children, ...place }: NodeAttrs) => (
  <scroll name="RewardList" w={W} h={h} content={at('view/content')} vertical {...place}>
    <VirtualList hCenterify vCenterify />
    <node name="view" w={W} h={h}>
      <Mask />
      <node name="content">
        <Layout
          type="grid"
          limit="columns"
          count={4}
          gapX={PITCH.x - OWN}
          gapY={PITCH.y - OWN}
          padTop={OUTER}
          padBottom={OUTER}
        />
        <node from={RewardCell} name="Cell" scale={CELL / OWN} />
      </node>
    </node>
    {children}
  </scroll>
)
