import { RealNameAuth } from '#app/account/RealNameAuth'
import { EditBox } from '#engine'
import type { NodeAttrs } from '#engine/jsx-runtime'
import { Body, Button, Popup, Well } from '#prefabs/kit'

const notice =
  '按照国家新闻出版署防止未成年人沉迷网络游戏的规定，请用有效身份证件完成实名认证，之后就能体验完整的游戏。'

const Field = ({ hint, ...place }: NodeAttrs & { hint: string }) => (
  <node {...place}>
    <Well w={540} h={88} />
    <label name="EditBox" w={490} h={64} size={34} color="#3A2238" alignX="left" overflow="clamp">
      <EditBox hint={hint} />
    </label>
  </node>
)

export default (
  <Popup
    view={<RealNameAuth />}
    name="RealNameAuth"
    title="实名认证"
    w={636}
    h={700}
    plate={{ w: 340, h: 92, tassels: false }}
  >
    <Body y={190} w={540} h={170} size={27} lineHeight={42} alignX="left" wrap overflow="shrink" text={notice} />
    <Field name="Name" y={42} hint="真实姓名" />
    <Field name="IDCard" y={-66} hint="身份证号" />
    <Button name="Back" meaning="paper" x={-176} y={-246} w={190} h={108} size={40} text="返回" />
    <Button name="Commit" x={106} y={-246} w={330} h={108} size={48} text="提交" />
  </Popup>
)
