import { at, Layout, Mask } from '#engine'
import type { NodeAttrs } from '#engine/jsx-runtime'
import { VirtualList } from '#framework/lists/VirtualList'
import { ArenaFormTips } from '#prefabs/Home/Part/ArenaFormTips'
import { type ButtonPart, CostButton } from './Button'
import { Tickets } from './Player'
import { Popup } from './Popup'
import { Stage } from './Stage'
import { Heading } from './Text'

const TICKET = 'Textures/UI/price/ticket'

/** Begins an arena fight: "Cost" is a ticket, or "Free" stands in its place. */
export const FightButton = ({ h = 88, size, ...button }: ButtonPart) => (
  <CostButton h={h} size={size} cost="1" currency={TICKET} {...button}>
    <Heading
      name="Free"
      active={false}
      y={-h * 0.15}
      size={Math.round((size ?? h * 0.36) * 0.84)}
      on="gold"
      id="arena_free"
    />
  </CostButton>
)

interface Look {
  titleId: string
  emptyId: string
  view: NodeAttrs['children'] // the class that fills it, an `ArenaList`
  row: NodeAttrs['from']
  list: number // its height
  below?: NodeAttrs['children']
}

/** Players of the arena to fight with, below a scene of the children and the player's tickets. */
export const ArenaList = ({ name, titleId, emptyId, view, row, h = 1048, list, below, children }: NodeAttrs & Look) => {
  const size = { w: 640, h: list }
  return (
    <Popup
      name={name}
      titleId={titleId}
      view={view}
      hint="点击空白处关闭"
      w={696}
      h={h}
      y={18}
      plate={{ w: 360, h: 96, tassels: false }}
    >
      <Stage y={h / 2 - 144} w={632} h={224} frame="Textures/Home/Contest/arena">
        {children}
      </Stage>
      <Tickets x={-212} y={h / 2 - 70} text="" />
      <scroll name="List" y={h / 2 - 262 - list / 2} {...size} content={at('view/content')} vertical>
        <VirtualList />
        <node name="view" {...size}>
          <Mask />
          <node name="content" y={list / 2} anchorY={1} {...size}>
            <Layout type="column" gapY={8} padTop={4} />
            <node from={row} />
          </node>
        </node>
      </scroll>
      <Heading name="Empty" active={false} y={-30} size={30} on="bare" color="#A0715A" id={emptyId} />
      {below}
      <ArenaFormTips />
    </Popup>
  )
}
