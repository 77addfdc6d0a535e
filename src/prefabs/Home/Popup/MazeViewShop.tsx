import { Layout } from '#engine'
import { Layouter } from '#framework/lists/Layouter'
import { AdReadyRender } from '#game/parts/AdReadyRender'
import { MazeViewShop } from '#modes/maze/MazeViewShop'
import HuShang from '#prefabs/Fight/Guest/HuShang'
import Stall from '#prefabs/Home/Stop/Stall'
import { Button, Heading, Popup } from '#prefabs/kit'
import { Actor } from '#prefabs/kit/Actor'
import { Bubble } from '#prefabs/kit/Bubble'
import { Stage } from '#prefabs/kit/Stage'
import { Stop } from '#prefabs/kit/Stop'
import { Free, Ware } from '#prefabs/kit/Ware'

const [W, H] = [636, 1018]
const LOW = { y: -H / 2 + 88, h: 92 }

export default (
  <Popup
    name="MazeViewShop"
    titleId="mg_shop_title"
    view={<MazeViewShop />}
    hint="点击空白处关闭"
    w={W}
    h={H}
    y={16}
    plate={{ w: 340, h: 92, tassels: false }}
  >
    <Stage name="Scene" y={H / 2 - 192} w={572} h={320} frame="Textures/Home/Maze/Stage/day">
      <sprite x={-110} y={-88} w={230} h={48} frame="Textures/UI/shine/shadow" />
      <Stop of={Stall} x={-116} y={-98} size={108} yaw={10} />
      <sprite x={98} y={-92} w={146} h={36} frame="Textures/UI/shine/shadow" />
      <Actor of={HuShang} x={98} y={-96} size={118} yaw={-16} />
      <Bubble x={180} y={114} w={188} h={66} size={27} tail={-52} text="童叟无欺！" />
    </Stage>
    <node name="Items" y={-106} w={568} h={470}>
      <Layout type="grid" limit="columns" count={3} gapX={14} gapY={14} />
      <Layouter />
      <node from={<Ware currency="Textures/UI/price/gem" soldId="mg_shop_soldout" />}>
        <AdReadyRender />
        <node name="Limit" active={false} />
        <node name="Forever" active={false} />
        <node name="Lock" active={false} />
        <Free />
        <sprite name="Half" x={66} y={82} angle={10} w={82} h={85} frame="Textures/Home/Offer/worth">
          <Heading y={3} size={24} on="red" id="mg_shop_half" />
        </sprite>
      </node>
    </node>
    <Button name="OK" meaning="jade" {...LOW} w={300} size={38} id="mg_shop_ok" />
    <Button name="GoTo" meaning="jade" {...LOW} w={300} size={38} id="mg_shop_goto" />
    <Button name="Drop" meaning="red" x={-146} {...LOW} w={270} size={38} id="mg_shop_drop" />
    <Button name="Think" meaning="jade" x={146} {...LOW} w={270} size={38} id="mg_shop_think" />
  </Popup>
)
