import { Layout, Widget } from '#engine'
import type { NodeAttrs } from '#engine/jsx-runtime'
import { Layouter } from '#framework/lists/Layouter'
import { ArenaFightForm } from '#modes/arena/ArenaFightForm'
import ArenaFormCard from '#prefabs/Home/Part/ArenaFormCard'
import { BackButton, Button, Heading } from '#prefabs/kit'
import { Backdrop } from '#prefabs/kit/Backdrop'
import { BlockAll, Clear } from '#prefabs/kit/Clear'
import { Foot } from '#prefabs/kit/Foot'
import { down, Formation, LibraryTitle } from '#prefabs/kit/Formation'
import { Rival } from '#prefabs/kit/Player'

const ARENA = 'Textures/Home/Arena'
const FOOT = 152
const PAPER = 590 // from the upper edge of the page, as the next
const LIBRARY = 674
const MIDDLE = 370 // of both boards
const BOARD = { w: 356, h: 408 }

/** Four cards, two by two. */
const Square = () => <Layout type="grid" limit="columns" count={2} gapX={10} gapY={12} resize="node" />
const square = { y: down(MIDDLE - 4), w: 334, h: 384, scale: 0.93 }

const Theirs = (place: NodeAttrs) => (
  <node {...place}>
    <sprite {...BOARD} frame={`${ARENA}/theirs`} slice={42} />
  </node>
)

/** The usual formation, with the player's board on the left and the opponent's on the right. */
export default (
  <node name="ArenaFightForm" w={750} h={1334}>
    <Clear />
    <ArenaFightForm />
    <BlockAll />
    <sprite w={750} h={1334} frame="Textures/UI/panel/white" color="#F8E6C2">
      <Widget left={0} right={0} top={0} bottom={0} />
    </sprite>
    {/* for the notch: the stage that scrolls ends below it */}
    <Backdrop anchorY={1} h={620} strip={300} above frame={`${ARENA}/stage`}>
      <Widget top={0} />
    </Backdrop>
    <node
      from={
        <Formation
          card={ArenaFormCard}
          boards={[`${ARENA}/ours`, `${ARENA}/choose`]}
          h={1334 - FOOT}
          bottom={FOOT - 8}
          back={<Backdrop anchorY={1} h={620} strip={300} frame={`${ARENA}/stage`} />}
        >
          <Rival name="Me" x={-318} y={down(84)} side={-1} />
          <Rival name="Opponent" x={318} y={down(84)} side={1} />
          <Theirs x={186} y={down(MIDDLE)} />
          <node name="Theirs" x={186} {...square}>
            <Layouter />
            <Square />
            <node from={ArenaFormCard}>
              <sprite name="Empty" color="#5E1425" />
            </node>
          </node>
          <sprite name="Versus" y={down(118)} w={140} h={140} frame={`${ARENA}/versus`}>
            <Heading y={1} size={50} on="lacquer" color="#FFF6C9" text="VS" />
          </sprite>
          <LibraryTitle />
        </Formation>
      }
    >
      <node name="view">
        <node name="content">
          <node name="Paper">
            <Widget top={PAPER} />
          </node>
          <node name="Top" h={LIBRARY}>
            <node name="TitleLib" y={down(PAPER + 42)} />
            <node name="CardsBg" x={-186} y={down(MIDDLE)} {...BOARD} />
            <node name="Cards" x={-186} {...square}>
              <Square />
            </node>
          </node>
          <node name="Lib" y={down(LIBRARY)} />
        </node>
      </node>
      <node name="Choose">
        <Widget top={PAPER} />
      </node>
    </node>
    <Foot h={FOOT}>
      <BackButton name="Back" x={-301} y={-4} />
      <Button name="Challenge" x={57} y={-2} w={560} h={112} size={58} id="arena_challenge" />
    </Foot>
  </node>
)
