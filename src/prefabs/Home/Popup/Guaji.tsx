import { element } from '#engine'
import type { NodeAttrs } from '#engine/jsx-runtime'
import { LocalizeRichText } from '#framework/i18n/LocalizeRichText'
import { Guaji } from '#home/idle/Guaji'
import BingGuiHu from '#prefabs/Fight/Entity/@bd_bingguihu/BingGuiHu_PetFight'
import XiaoHuoLong from '#prefabs/Fight/Entity/@bd_xiaohuolong/XiaoHuoLong_PetFight'
import ZhuBaJie from '#prefabs/Fight/Entity/@bd_zhubajie/ZhuBaJie'
import { Button, Heading, Pill, Popup, VideoButton, Well } from '#prefabs/kit'
import { Actor, sits } from '#prefabs/kit/Actor'
import { Chest } from '#prefabs/kit/Chest'
import { Bob } from '#prefabs/kit/Motion'
import { RewardGrid } from '#prefabs/kit/RewardGrid'
import { Stage } from '#prefabs/kit/Stage'

const Rich = element(LocalizeRichText)

const W = 676
const H = 920
/** Distances from the panel's upper edge. */
const down = (y: number) => H / 2 - y
const item = 'Textures/Home/Item/'

const Speed = ({ name, x, icon, id }: NodeAttrs & { icon: string; id: string }) => (
  <Well name={name} x={x} y={down(388)} w={302} h={64}>
    <sprite name="Icon" x={-112} w={50} h={50} frame={icon} />
    <Heading name="Label" x={18} on="bare" size={32} color="#7A3A2E" id={id} />
  </Well>
)

const asleep = { ...sits, 'Head.rotX': 16, 'Head.rotZ': -9 }

export default (
  <Popup
    name="Guaji"
    titleId="guaji_title"
    view={<Guaji />}
    hint="点击空白处关闭"
    w={W}
    h={H}
    y={14}
    plate={{ w: 390, h: 96, tassels: false }}
  >
    <Stage y={down(170)} w={612} h={292} frame="Textures/Home/Stage/camp">
      <sprite x={-192} y={-108} w={210} h={46} frame="Textures/UI/shine/shadow" />
      <sprite x={16} y={-104} w={280} h={56} frame="Textures/UI/shine/shadow" />
      <sprite x={196} y={-104} w={110} h={30} frame="Textures/UI/shine/shadow" />
      <sprite x={246} y={-60} w={100} h={28} frame="Textures/UI/shine/shadow" />
      <Actor of={XiaoHuoLong} x={246} y={-62} size={72} yaw={-54} />
      <Chest x={14} y={-92} size={100} open />
      <Actor of={ZhuBaJie} x={-190} y={-94} size={122} yaw={26} unarmed face={{ eyes: 'closed' }} pose={asleep} />
      <Actor of={BingGuiHu} x={186} y={-106} size={84} yaw={-48} />
      {[
        [-128, 42, 32],
        [-106, 74, 40],
        [-76, 100, 48],
      ].map(([x, y, size]) => (
        <Bob x={x} y={y} seconds={2.4} begin={-x / 80}>
          <Heading angle={10} size={size} on="blue" color="#E6F0FF" text="Z" />
        </Bob>
      ))}
    </Stage>
    <node name="Time" y={down(312)}>
      <Pill w={344} h={58} />
      <sprite x={-136} w={48} h={48} frame="Textures/Home/Menu/hourglass" />
      <Rich name="Label" x={20} font="title" size={28} color="#FFF4DE" configId="guaji_time" />
    </node>
    <Speed name="GoldSpeed" x={-157} icon="Textures/UI/price/gold" id="guaji_gold_speed" />
    <Speed name="ExpSpeed" x={157} icon={`${item}exp`} id="guaji_exp_speed" />
    <RewardGrid y={down(580)} />
    <node name="Buttons" y={down(818)}>
      <Button name="Get" x={-156} w={298} h={116} size={52} id="guaji_get" />
      <VideoButton name="DoubleGet" x={156} w={298} h={116} size={42} id="guaji_double_get" />
    </node>
  </Popup>
)
