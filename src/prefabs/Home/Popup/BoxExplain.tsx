import { Body, Heading, Popup, Row } from '#prefabs/kit'
import { BoxExplain } from '#shop/BoxExplain'

const W = 636
const H = 672

const rows = [
  ['red', '#C22B33'],
  ['orange', '#C4600F'],
  ['purple', '#6A3BB5'],
  ['blue', '#2558A8'],
] as const

export default (
  <Popup
    name="BoxExplain"
    titleId="box_explain_title"
    view={<BoxExplain />}
    hint="点击空白处关闭"
    w={W}
    h={H}
    plate={{ w: 420, h: 92, tassels: false }}
  >
    {rows.map(([grade, color], i) => (
      <Row name={`Row${i}`} y={H / 2 - 132 - 142 * i} w={572} h={130}>
        <sprite name="Icon" x={-208} y={4} w={122} h={122} frame={`Textures/Home/Item/card_${grade}`} />
        <Heading
          name="Name"
          x={-130}
          y={28}
          anchorX={0}
          size={38}
          on="bare"
          color={color}
          id={`box_explain_name_${i}`}
        />
        <Body
          name="Cond"
          x={-130}
          y={-22}
          anchorX={0}
          size={29}
          color="#5A3A4A"
          id={grade === 'blue' ? 'box_explain_cond_any' : 'box_explain_cond'}
        />
      </Row>
    ))}
  </Popup>
)
