import type { NodeAttrs } from '#engine/jsx-runtime'
import { Button } from './Button'
import { Cell } from './Card'
import { Popup } from './Popup'
import { Stage } from './Stage'
import { Heading } from './Text'

const W = 636
const STAGE = 360
const CELL = 144
const CLAIM = 126

interface Prize {
  name?: string
  icon: string
  grade?: number
  cnt?: string
  label?: string // below it
}
interface Look {
  title: string
  frame: string // of the stage
  text: string
  prizes: Prize[]
  claim?: boolean
  hint?: string
}

/** What was won, below those who won it: one sentence, the prizes, and a button that takes them. */
export const PrizePopup = ({
  name,
  title,
  frame,
  text,
  prizes,
  claim,
  hint = '点击空白处关闭',
  children,
}: NodeAttrs & Look) => {
  const labels = prizes.some(({ label }) => label)
  const h = 32 + STAGE + 84 + CELL + (labels ? 40 : 0) + 50 + (claim ? CLAIM : 0)
  const top = h / 2 - 32 - STAGE
  return (
    <Popup name={name} title={title} hint={hint} w={W} h={h} plate={{ w: 360, h: 92, tassels: false }}>
      <Stage name="Scene" y={top + STAGE / 2} w={572} h={STAGE} frame={frame}>
        {children}
      </Stage>
      <rich name="Desc" y={top - 44} size={30} color="#7A4A3A" text={text} />
      <node name="Rewards" y={top - 84 - CELL / 2}>
        {prizes.map(({ name = 'Reward', icon, grade, cnt, label }, i) => (
          <node name={name} x={(i - (prizes.length - 1) / 2) * (CELL + 28)}>
            <Cell w={CELL} grade={grade} icon={icon} amount={cnt} />
            {label && <Heading name="Label" y={-CELL / 2 - 20} size={25} on="bare" color="#8A5A35" text={label} />}
          </node>
        ))}
      </node>
      {claim && <Button name="Get" y={-h / 2 + 98} w={320} h={108} size={50} text="领取" />}
    </Popup>
  )
}
