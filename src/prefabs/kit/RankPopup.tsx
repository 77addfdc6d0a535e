import { at, Layout, Mask, type Prefab } from '#engine'
import type { NodeAttrs } from '#engine/jsx-runtime'
import { VirtualList } from '#framework/lists/VirtualList'
import { Actor, cheers } from './Actor'
import { Button } from './Button'
import { HelpButton } from './Help'
import { RankRow } from './Player'
import { Popup } from './Popup'
import { Stage } from './Stage'
import { Heading } from './Text'

const [W, H] = [696, 1104]
const LIST = { w: 640, h: 552 }
const LOW = { y: -H / 2 + 90, w: 320, h: 104 }

interface Look {
  titleId: string
  view: NodeAttrs['children'] // the class that fills it
  heroes: [first: Prefab, second: Prefab, third: Prefab]
  faces?: boolean
  help?: boolean
  unrankedId?: string
  shareId?: string
  confirmId?: string
}

/** A ranking: three heroes on the podium, the list, the player's own row and one button. */
export const RankPopup = ({
  name,
  titleId,
  view,
  heroes: [first, second, third],
  faces,
  help,
  unrankedId,
  shareId = 'phb_share',
  confirmId = 'phb_confirm',
}: NodeAttrs & Look) => (
  <Popup
    name={name}
    titleId={titleId}
    view={view}
    hint="点击空白处关闭"
    w={W}
    h={H}
    y={18}
    plate={{ w: 360, h: 96, tassels: false }}
  >
    <Stage name="Stage" y={H / 2 - 144} w={632} h={224} frame="Textures/Home/Contest/podium">
      <Actor of={second} x={-148} y={-58} size={80} yaw={12} unarmed clip={cheers} />
      <Actor of={third} x={148} y={-68} size={80} yaw={-12} unarmed clip={cheers} />
      <Actor of={first} y={-42} size={82} unarmed clip={cheers} />
      {[
        [0, -80],
        [-148, -88],
        [148, -92],
      ].map(([x, y], i) => (
        <Heading x={x} y={y} size={i ? 30 : 36} on={i ? 'ink' : 'gold'} text={`${i + 1}`} />
      ))}
      {help && <HelpButton name="Info" x={270} y={66} />}
    </Stage>
    <scroll name="List" y={10} {...LIST} content={at('view/content')} vertical>
      <VirtualList />
      <node name="view" {...LIST}>
        <Mask />
        <node name="content" y={LIST.h / 2} anchorY={1} {...LIST}>
          <Layout type="column" gapY={6} padTop={4} />
          <RankRow faces={faces} />
        </node>
      </node>
    </scroll>
    <Heading name="Empty" active={false} y={10} size={30} on="bare" color="#A0715A" id="mw_rank_empty" />
    <RankRow name="MyRank" y={-336} faces={faces} own unrankedId={unrankedId} />
    <Button name="Share" meaning="jade" icon="Textures/UI/icon/share" iconSize={46} {...LOW} id={shareId} />
    <Button name="Confirm" active={false} meaning="jade" {...LOW} id={confirmId} />
  </Popup>
)
