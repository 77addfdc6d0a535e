import type { NodeAttrs } from '#engine/jsx-runtime'
import { Popup } from './Popup'
import { Stage } from './Stage'
import { Body } from './Text'

const W = 636

interface Look {
  titleId: string
  view: NodeAttrs['children'] // the class that fills it
  frame: string // of the stage
  stage?: number // its height
  textId?: string
  below: number // room for the buttons
  buttons: NodeAttrs['children'] // around the middle of that room
}

/** Something to decide: what it is about on a stage, perhaps a sentence, and two buttons. */
export const StagePopup = ({
  name,
  titleId,
  view,
  frame,
  stage = 360,
  textId,
  below,
  buttons,
  children,
}: NodeAttrs & Look) => {
  const words = textId ? 66 : 0
  const h = 32 + stage + words + below + 26
  const top = h / 2 - 32 - stage
  return (
    <Popup
      name={name}
      titleId={titleId}
      view={view}
      hint="点击空白处关闭"
      w={W}
      h={h}
      plate={{ w: 340, h: 92, tassels: false }}
    >
      <Stage name="Scene" y={top + stage / 2} w={572} h={stage} frame={frame}>
        {children}
      </Stage>
      {textId && <Body name="Desc" y={top - 42} size={29} color="#7A4A3A" id={textId} />}
      <node name="Buttons" y={top - words - below / 2}>
        {buttons}
      </node>
    </Popup>
  )
}

/** Where two such buttons lie. */
export const left = { x: -148, w: 276, h: 112 }
export const right = { x: 148, w: 276, h: 112 }
