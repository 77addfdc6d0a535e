import { Layout } from '#engine'
import type { NodeAttrs } from '#engine/jsx-runtime'
import ZhuGeLiang from '#prefabs/Fight/Entity/@bd_zhugeliang/ZhuGeLiang'
import AvatarCell from '#prefabs/Home/Part/AvatarCell'
import { Body, Button, Heading, Pill, Popup, Row, Switch } from '#prefabs/kit'
import { Actor } from '#prefabs/kit/Actor'
import { PlayerName } from '#prefabs/kit/Player'
import { Stage } from '#prefabs/kit/Stage'
import { Setting } from '#profile/Setting'

const W = 636
const H = 668
const MENU = 'Textures/Home/Menu/'

const Sound = ({ name, y, icon, text }: NodeAttrs & { icon: string; text: string }) => (
  <Row name={name} y={y} w={572} h={96}>
    <sprite name="Icon" x={-240} y={3} w={56} h={56} frame={MENU + icon} />
    <Heading name="Label" x={-196} y={3} anchorX={0} size={32} on="bare" color="#7A3A2E" id={text} />
    <Switch name="Switcher" x={216} y={3} />
  </Row>
)

/** One of the things that not every build offers. */
const Choice = ({ name, icon, text }: NodeAttrs & { icon: string; text: string }) => (
  <node name={name} w={191} h={88}>
    <Button name="Button" meaning="jade" w={180} h={84} size={31} icon={MENU + icon} iconSize={44} id={text} />
  </node>
)

/** How to reach other players; they take the version's place. */
const Contact = ({ name, x, text }: NodeAttrs & { text: string }) => (
  <node name={name} active={false} x={x} y={64 - H / 2} w={280} h={64}>
    <Heading x={-134} anchorX={0} size={24} on="bare" color="#7A3A2E" id={text} />
    <Button name="Copy" meaning="paper" x={82} w={112} h={64} size={26} id="setting_copy" />
  </node>
)

export default (
  <Popup
    name="Setting"
    titleId="setting_title"
    view={<Setting />}
    hintId="common_click_close"
    w={W}
    h={H}
    plate={{ w: 300, h: 92, tassels: false }}
  >
    <Stage name="Scene" y={H / 2 - 142} w={572} h={208} frame="Textures/Home/Stage/profile">
      <sprite x={190} y={-82} w={130} h={34} frame="Textures/UI/shine/shadow" />
      <Actor of={ZhuGeLiang} x={190} y={-84} size={108} yaw={-14} />
      <node from={AvatarCell} x={-210} y={-8} scale={1.6} />
      <node name="Name" x={-20} y={20} w={230} h={68}>
        <PlayerName name="Label" x={-112} w={186} h={64} size={34} />
        <sprite x={98} w={42} h={42} frame={`${MENU}pencil`} />
      </node>
      <Pill name="Id" x={-40} y={-40} w={190} h={42}>
        <Heading name="Label" on="bare" size={22} color="#FFE9B0" id="setting_id" />
      </Pill>
    </Stage>
    <Sound name="Effect" y={32} icon="sound" text="setting_effect" />
    <Sound name="Music" y={-74} icon="music" text="setting_music" />
    <node name="Buttons" y={-188} h={88}>
      <Layout type="row" resize="node" />
      <Choice name="Language" icon="language" text="language_title" />
      <Choice name="Account" icon="account" text="setting_account" />
      <Choice name="ClearCache" icon="clean" text="setting_clear" />
      <Choice name="CDK" icon="code" text="code_title" />
      <Choice name="Auth" icon="account" text="setting_auth" />
      <node name="Empty1" />
      <node name="Empty2" />
      <node name="Empty3" />
    </node>
    <Contact name="QQ" x={-145} text="setting_qq" />
    <Contact name="GZH" x={145} text="setting_gzh" />
    <Body name="Version" y={-H / 2 + 48} size={20} color="#A0715A" id="setting_version" />
  </Popup>
)
