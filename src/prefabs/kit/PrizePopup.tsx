import { element, Layout } from '#engine'
import type { NodeAttrs } from '#engine/jsx-runtime'
import { LocalizeRichText } from '#framework/i18n/LocalizeRichText'
import { Layouter } from '#framework/lists/Layouter'
import RewardCell from '#prefabs/Home/Part/RewardCell'
import { Button } from './Button'
import { Popup } from './Popup'
import { Stage } from './Stage'
import { Heading } from './Text'

const W = 636
const STAGE = 360
const CELL = 144
const OWN = 115 // of a cell as it is drawn
const CLAIM = 126

const Rich = element(LocalizeRichText)

interface Look {
  titleId: string
  view: NodeAttrs['children'] // the class that fills it
  frame: string // of the stage
  textId?: string
  labels?: boolean // below the prizes
  claimId?: string // of the button
  hint?: string
}

/**
 * What was won, below those who won it: "Desc" is one sentence, "Rewards" are filled by `showPrizes` of game/ui, and
 * the button "Get" takes them.
 */
export const PrizePopup = ({
  name,
  titleId,
  view,
  frame,
  textId = '',
  labels,
  claimId,
  hint = '点击空白处关闭',
  children,
}: NodeAttrs & Look) => {
  const h = 32 + STAGE + 84 + CELL + (labels ? 40 : 0) + 50 + (claimId ? CLAIM : 0)
  const top = h / 2 - 32 - STAGE
  return (
    <Popup name={name} titleId={titleId} view={view} hint={hint} w={W} h={h} plate={{ w: 360, h: 92, tassels: false }}>
      <Stage name="Scene" y={top + STAGE / 2} w={572} h={STAGE} frame={frame}>
        {children}
      </Stage>
      <Rich name="Desc" y={top - 44} size={30} color="#7A4A3A" configId={textId} />
      <node name="Rewards" y={top - 84 - CELL / 2}>
        <Layouter />
        <Layout type="row" gapX={28} resize="node" />
        <node name="Prize" w={CELL}>
          <node from={RewardCell} name="Cell" scale={CELL / OWN} />
          {labels && <Heading name="Label" y={-CELL / 2 - 20} size={25} on="bare" color="#8A5A35" />}
        </node>
      </node>
      {claimId && <Button name="Get" y={-h / 2 + 98} w={320} h={108} size={50} id={claimId} />}
    </Popup>
  )
}
