import { ChooseLogin } from '#app/account/ChooseLogin'
import { Block, Widget } from '#engine'
import { Button, CheckBox, Panel } from '#prefabs/kit'
import { agreements, Consent } from '#prefabs/kit/Consent'

const [W, H] = [660, 264]

/** Below the heroes, so that the picture stays whole. */
export default (
  <node name="ChooseLogin" w={750} h={1334}>
    <Widget left={0} right={0} top={0} bottom={0} />
    <ChooseLogin />
    <Block />
    <Panel name="Content" w={W} h={H}>
      <Widget bottom={34} />
      <node name="Ways" y={44}>
        <Button name="qq" meaning="paper" x={-180} w={236} h={108} size={40} text="QQ登录" />
        <Button name="fast" x={124} w={348} h={108} size={50} text="快速登录" />
      </node>
      <node name="Agree" y={-62}>
        <CheckBox name="Toggle" x={-266} scale={1.3} />
        <Consent x={34} w={516} h={44} size={25} alignX="left" text={`我已阅读并同意${agreements}`} />
      </node>
    </Panel>
  </node>
)
