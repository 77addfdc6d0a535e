import { at, Layout, Mask } from '#engine'
import { VirtualList } from '#framework/lists/VirtualList'
import { WarpathShop } from '#modes/warpath/WarpathShop'
import ZhuBaJie from '#prefabs/Fight/Entity/@bd_zhubajie/ZhuBaJie'
import { Button, Popup } from '#prefabs/kit'
import { Actor } from '#prefabs/kit/Actor'
import { Counter } from '#prefabs/kit/Amount'
import { Bubble } from '#prefabs/kit/Bubble'
import { Chest } from '#prefabs/kit/Chest'
import { Stage } from '#prefabs/kit/Stage'
import { Ware } from '#prefabs/kit/Ware'

const [W, H] = [696, 1110]
const LIST = { w: 636, h: 686 }
const COIN = 'Textures/Home/Warpath/coin_small'

export default (
  <Popup
    name="WarpathShop"
    titleId="zzsd_title"
    view={<WarpathShop />}
    hint="点击空白处关闭"
    w={W}
    h={H}
    y={18}
    plate={{ w: 360, h: 96, tassels: false }}
  >
    <Stage name="Scene" y={H / 2 - 144} w={632} h={224} frame="Textures/Home/Contest/camp">
      <sprite x={-10} y={-84} w={150} h={34} frame="Textures/UI/shine/shadow" />
      <Actor of={ZhuBaJie} x={-10} y={-88} size={104} yaw={12} face={{ eyes: 'closed', brows: 'calm' }} />
      <sprite x={194} y={-74} w={170} h={40} frame="Textures/UI/shine/shadow" />
      <Chest x={194} y={-82} size={50} open />
      <Bubble x={186} y={72} w={214} h={64} size={27} tail={-78} text="打赢了，挑点好的！" />
      <Counter name="Coin" x={-212} y={74} w={168} h={52} icon={COIN} text="" />
    </Stage>
    <scroll name="List" y={H / 2 - 262 - LIST.h / 2} {...LIST} content={at('view/content')} vertical>
      <VirtualList />
      <node name="view" {...LIST}>
        <Mask />
        <node name="content" y={LIST.h / 2} anchorY={1} {...LIST}>
          <Layout type="grid" limit="columns" count={3} gapX={24} gapY={16} padTop={12} padLeft={22} />
          <Ware currency={COIN} soldId="zzsd_sold_out" />
        </node>
      </node>
    </scroll>
    <Button name="Refresh" meaning="jade" y={-H / 2 + 86} w={320} h={100} id="zzsd_refresh" />
  </Popup>
)
