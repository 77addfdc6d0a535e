import SunWuKong from '#prefabs/Fight/Entity/@bd_sunwukong/SunWuKong'
import { Heading, Popup, Tag } from '#prefabs/kit'
import { Actor } from '#prefabs/kit/Actor'
import { Twinkle } from '#prefabs/kit/Motion'
import { Stage } from '#prefabs/kit/Stage'
import { TopUp } from '#prefabs/kit/TopUp'
import { TiliDialog } from '#shop/TiliDialog'

const W = 636
const H = 684
const STAGE = { w: 572, h: 440, y: H / 2 - 252 }

/** Peaches in the trees. */
const peaches = [
  [-236, 92],
  [-186, 40],
  [-256, 14],
  [228, 104],
  [256, 38],
  [186, 44],
] as const

const stars = [
  [-132, -40, 46],
  [138, -70, 36],
  [124, 76, 30],
] as const

export default (
  <Popup
    name="TiliDialog"
    title="补充体力"
    view={<TiliDialog />}
    hint="点击空白处关闭"
    w={W}
    h={H}
    y={48}
    plate={{ w: 376, h: 96 }}
  >
    <Stage name="Stage" {...STAGE} frame="Textures/Home/Stage/orchard">
      {peaches.map(([x, y]) => (
        <sprite x={x} y={y} w={38} h={38} frame="Textures/UI/price/tili" />
      ))}
      <sprite y={-180} w={270} h={50} frame="Textures/UI/shine/shadow" />
      <Actor of={SunWuKong} y={-132} size={186} unarmed pose={{ 'Head.rotZ': 5 }} />
      <sprite name="Icon" y={-94} w={230} h={230} frame="Textures/Home/Item/tili_hd" />
      {[-86, 86].map(x => (
        <sprite x={x} y={-16} w={50} h={45} frame="Textures/Fight/UI/Sign/paw_brown" />
      ))}
      {stars.map(([x, y, size]) => (
        <Twinkle x={x} y={y} size={size} begin={x / 100} />
      ))}
      <Heading name="TiliCnt" y={-112} size={90} on="gold" />
    </Stage>
    <TopUp y={-238}>
      <Tag name="VipCnt" active={false} colour="violet" y={64} w={250} h={42} />
    </TopUp>
  </Popup>
)
