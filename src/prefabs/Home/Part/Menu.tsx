import { at, Button, Layout, Widget } from '#engine'
import { Layouter } from '#framework/lists/Layouter'
import { MenuView } from '#home/menu/MenuView'
import { Dim, Plank, SideButton } from '#prefabs/kit'
import RedPoint from './RedPoint'

const OPEN = -312 // of "Content"; closed it lies at -440, and only "Entry" shows
const W = 150 // of the board, of which a phone cuts off the left end
const EDGE = 63 // right edge of the board, from the middle of "Content"

const buttons = [
  ['Setting', 'setting', 'setting_title'],
  ['Kefu', 'service', 'menu_service'],
  ['Checkin', 'checkin', 'menu_checkin'],
  ['MiniProgram', 'desktop', 'menu_favourite'],
  ['Subscribe', 'subscribe', 'subs_sub'],
  ['Mail', 'mail', 'menu_mail'],
  ['Feedback', 'feedback', 'feedback_title'],
] as const

/** The drawer at the left edge of home's column. Its board is as high as what it holds. */
export default (
  <node name="Menu" w={750} h={1334}>
    <Widget left={0} right={0} top={0} bottom={0} />
    <MenuView />
    <Dim name="Cover" share={0.55} />
    <node name="Content" x={OPEN} y={30}>
      <node name="Entry" x={EDGE + 22} w={90} h={112}>
        <Button zoom={0.94} />
        <sprite x={-2} w={76} h={112} frame="Textures/UI/home/pull" slice={28} />
        <sprite name="Icon" x={4} y={5} w={44} h={44} frame="Textures/UI/icon/menu" />
        <node from={RedPoint} x={30} y={48} />
      </node>
      <Plank name="Bg" x={EDGE - W / 2} w={W}>
        <Widget target={at('../List')} top={-26} bottom={-44} />
      </Plank>
      <node name="List" w={126}>
        <Layout type="column" gapY={24} resize="node" />
        <node name="Buttons" w={126}>
          <Layout type="column" gapY={24} resize="node" />
          {buttons.map(([name, icon, text]) => (
            <SideButton name={name} icon={`Textures/Home/Menu/${icon}`} id={text}>
              <node from={RedPoint} x={30} y={32} />
            </SideButton>
          ))}
        </node>
        <node name="Games" w={126} active={false}>
          <Layouter />
          <Layout type="column" gapY={12} resize="node" />
          <sprite name="Game" w={84} h={84} frame="Textures/UI/home/avatar">
            <Button zoom={0.94} />
            <sprite name="Image" y={1} w={68} h={68} frame="Textures/Home/Menu/club" />
          </sprite>
        </node>
      </node>
    </node>
  </node>
)
