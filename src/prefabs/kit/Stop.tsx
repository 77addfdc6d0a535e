import type { Prefab } from '#engine'
import type { NodeAttrs } from '#engine/jsx-runtime'
import { Button } from './Button'
import { Popup } from './Popup'
import { Stage } from './Stage'
import { Body } from './Text'

/** What waits on a stone of the maze, from close by; `size` is that of a metre. */
export const Stop = ({ of, size, yaw = 0, ...place }: NodeAttrs & { of: Prefab; size: number; yaw?: number }) => (
  <mesh scale={size} rotX={20} {...place}>
    <node rotY={yaw}>
      <node from={of} />
    </node>
  </mesh>
)

const [W, H] = [636, 652]
const BUTTON = { y: -214, w: 320, h: 108 }

/** A place that the heroes can go to and use: its stage, what it does, and one of three buttons. */
export const StopPopup = ({
  name,
  view,
  title,
  text,
  use,
  children,
}: NodeAttrs & { view: NodeAttrs['children']; title: string; text: string; use?: string }) => (
  <Popup
    name={name}
    view={view}
    title={title}
    hint="点击空白处关闭"
    w={W}
    h={H}
    plate={{ w: 340, h: 92, tassels: false }}
  >
    <Stage name="Scene" y={H / 2 - 192} w={572} h={320} frame="Textures/Home/Maze/Stage/day">
      {children}
    </Stage>
    <Body name="Desc" y={-92} w={540} h={96} size={30} lineHeight={44} text={text} />
    <Button name="OK" active={false} meaning="jade" {...BUTTON} text="知道了" />
    <Button name="GoTo" meaning="jade" {...BUTTON} size={50} text="前往" />
    {use && <Button name="Use" active={false} {...BUTTON} size={50} text={use} />}
  </Popup>
)
