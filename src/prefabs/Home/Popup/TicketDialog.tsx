import LvBu from '#prefabs/Fight/Entity/@bd_lvbu/LvBu'
import ZhangFei from '#prefabs/Fight/Entity/@bd_zhangfei/ZhangFei'
import { Heading, Popup, Tag } from '#prefabs/kit'
import { Actor } from '#prefabs/kit/Actor'
import { Stage } from '#prefabs/kit/Stage'
import { TopUp } from '#prefabs/kit/TopUp'
import { TicketDialog } from '#shop/TicketDialog'

const W = 636
const H = 604

export default (
  <Popup
    name="TicketDialog"
    titleId="ticket_title"
    view={<TicketDialog />}
    hint="点击空白处关闭"
    w={W}
    h={H}
    y={30}
    plate={{ w: 340, h: 92, tassels: false }}
  >
    <Stage name="Stage" y={H / 2 - 212} w={572} h={360} frame="Textures/Home/Stage/arena">
      <sprite x={-178} y={-132} w={150} h={40} frame="Textures/UI/shine/shadow" />
      <sprite x={178} y={-132} w={150} h={40} frame="Textures/UI/shine/shadow" />
      <Actor of={ZhangFei} x={-178} y={-134} size={138} yaw={28} />
      <Actor of={LvBu} x={178} y={-134} size={138} yaw={-28} />
      <sprite name="Icon" y={-24} w={210} h={210} frame="Textures/Home/Item/ticket_hd" />
      <Heading name="AddCnt" y={-100} size={84} on="gold" />
      <node name="FlyTarget" y={190} />
    </Stage>
    <TopUp y={-198}>
      <Tag name="Remain" colour="violet" y={64} w={210} h={42} id="ticket_remain" />
    </TopUp>
  </Popup>
)
