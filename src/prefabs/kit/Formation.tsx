// What all pages with a formation consist of. `FormationScroll` finds these parts by their names.
import { at, Layout, Mask, type Prefab, ScrollView, Widget } from '#engine'
import type { NodeAttrs } from '#engine/jsx-runtime'
import { MultiStateNode } from '#framework/display/MultiStateNode'
import { Layouter } from '#framework/lists/Layouter'
import { ModelSlot } from '#game/ui/ModelSlot'
import { Sheet } from './Panel'
import { Heading } from './Text'

const PITCH = 176 // from card to card
const TOP = 736 // units from the upper edge of the page to the first cards of the library
const PAPER = 656 // and to the paper on which they lie

/** Distances are from the upper edge of the page, as the whole list scrolls below it. */
export const down = (y: number) => -y

/** Four heroes as figures; children lie below their feet. */
export const Models = ({ children, ...place }: NodeAttrs) => (
  <node name="Models" w={4 * PITCH} {...place}>
    <Layout type="row" />
    <Layouter />
    <node name="Slot" w={PITCH} h={10}>
      {children}
      <sprite name="Shadow" y={2} w={124} h={36} frame="Textures/UI/shine/shadow" />
      <node name="Model">
        <ModelSlot />
      </node>
    </node>
  </node>
)

interface Look {
  card: Prefab
  boards: [string, string] // behind the formation's cards; the second while a place is chosen
  back?: NodeAttrs['children'] // behind all that scrolls, and scrolls, too
  h: number // of what scrolls
  bottom: number // what stays free below
}

const Cards = ({ card, ...list }: NodeAttrs & { card: Prefab }) => (
  <node w={4 * PITCH - 14} h={186} {...list}>
    {list.anchorY === 1 ? (
      <Layout type="grid" limit="columns" count={4} gapX={14} gapY={22} padTop={14} resize="node" />
    ) : (
      <Layout type="row" gapX={14} />
    )}
    <Layouter />
    <node from={card} />
  </node>
)

/** The formation's cards, and the library below them. Children come above the cards: figures and titles. */
export const Formation = ({ card, boards, back, h, bottom, children }: NodeAttrs & Look) => (
  <node name="ScrollView" w={750} h={h}>
    <Widget left={0} right={0} top={0} bottom={bottom} />
    <ScrollView content={at('view/content')} />
    <node name="view" anchorY={1} w={750} h={h}>
      <Widget left={0} right={0} top={0} bottom={0} />
      <Mask />
      <node name="content" anchorY={1} w={750} h={h}>
        <Widget left={0} right={0} />
        {back}
        <Sheet name="Paper" w={770} anchorY={1}>
          <Widget left={-10} right={-10} top={PAPER} bottom={-400} />
        </Sheet>
        <node name="Top" anchorY={1} w={750} h={TOP}>
          {children}
          <sprite name="CardsBg" y={down(539)} w={734} h={222} frame={boards[0]} slice={40}>
            <MultiStateNode stateFrames={boards} state={0} />
          </sprite>
          <Cards name="Cards" y={down(535)} card={card} />
        </node>
        <Cards name="Lib" y={down(TOP)} anchorY={1} card={card} />
      </node>
    </node>
    <node name="Choose" active={false} anchorY={1} w={750} h={560}>
      <Widget left={0} right={0} top={PAPER} />
      <Heading y={-80} size={32} on="bare" color="#8A2A2A" id="card_choose_tips" />
      <node name="Pos" y={-280} scale={1.25}>
        <node from={card} />
      </node>
    </node>
  </node>
)

/** Above the library. */
export const LibraryTitle = ({ children }: NodeAttrs) => (
  <node name="TitleLib" y={down(694)} w={750} h={76}>
    <Heading x={-347} anchorX={0} size={36} on="bare" color="#8A2A2A" id="card_title_lib" />
    {children}
    <sprite y={-38} w={710} h={3} frame="Textures/UI/panel/white" color="#E7C78F" />
  </node>
)
