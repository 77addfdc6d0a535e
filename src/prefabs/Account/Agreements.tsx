import { Agreements } from '#app/account/Agreements'
import { Button, Popup } from '#prefabs/kit'
import { agreements, Consent } from '#prefabs/kit/Consent'

const text = `欢迎来守关！开始之前，请先读一读<br/>${agreements}。<br/><br/>里面写着我们怎样保护你的账号和资料，哪些资料只在你同意后才会用到。<br/><br/>点“同意”，表示你已读过并接受。`

export default (
  <Popup
    view={<Agreements />}
    name="Agreements"
    title="用户协议与隐私政策"
    w={636}
    h={640}
    plate={{ w: 500, h: 92, tassels: false }}
  >
    <Consent y={46} w={528} h={390} size={29} alignX="left" wrap text={text} />
    <Button name="No" meaning="paper" x={-146} y={-220} w={260} h={108} size={42} text="不同意" />
    <Button name="Yes" meaning="jade" x={146} y={-220} w={260} h={108} size={46} text="同意" />
  </Popup>
)
