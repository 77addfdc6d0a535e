import type { NodeAttrs } from '#engine/jsx-runtime'
import { Row } from './Panel'
import { Popup } from './Popup'
import { Heading } from './Text'

interface Step {
  text: string // of the text table
  picture: string // below Textures/Home/HowTo
  w?: number
}

const H = 550

/** Three steps that the player takes in the host's own menus. */
export const HowTo = ({ name, view, steps }: { name: string; view: NodeAttrs['children']; steps: Step[] }) => (
  <Popup
    name={name}
    titleId="mini_reward_howto"
    view={view}
    hintId="common_click_close"
    w={636}
    h={H}
    plate={{ w: 376, h: 92, tassels: false }}
  >
    {steps.map(({ text, picture, w = 100 }, i) => (
      <Row y={H / 2 - 130 - 152 * i} w={572} h={140}>
        <sprite x={-240} y={4} w={54} h={54} frame="Textures/Home/Pass/level">
          <Heading y={2} size={32} on="red" text={`${i + 1}`} />
        </sprite>
        <Heading x={-196} y={4} anchorX={0} size={32} on="bare" color="#5A2A3A" id={text} />
        <sprite x={204} y={4} w={w} h={picture === 'menu' ? w / 2 : w} frame={`Textures/Home/HowTo/${picture}`} />
      </Row>
    ))}
  </Popup>
)
