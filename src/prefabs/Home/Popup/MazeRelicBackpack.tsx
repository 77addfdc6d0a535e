import { at, Layout, Mask } from '#engine'
import { VirtualList } from '#framework/lists/VirtualList'
import { MazeRelicBackpack } from '#modes/maze/MazeRelicBackpack'
import HuangYueying from '#prefabs/Fight/Entity/@bd_huangyueying/HuangYueying'
import RelicMedal from '#prefabs/Fight/UI/Parts/RelicMedal'
import { Button, Heading, Popup, Well } from '#prefabs/kit'
import { Actor, cheers } from '#prefabs/kit/Actor'
import { Stage } from '#prefabs/kit/Stage'

const [W, H] = [636, 968]
const LIST = { w: 572, h: 430 }

export default (
  <Popup
    name="MazeRelicBackpack"
    title="法宝"
    view={<MazeRelicBackpack />}
    w={W}
    h={H}
    plate={{ w: 300, h: 92, tassels: false }}
  >
    <Stage y={H / 2 - 192} w={572} h={320} frame="Textures/Home/Maze/Stage/day">
      <sprite x={-96} y={-100} w={150} h={38} frame="Textures/UI/shine/shadow" />
      <Actor of={HuangYueying} x={-96} y={-102} size={132} yaw={20} unarmed clip={cheers} />
      <sprite x={92} y={-96} w={190} h={44} frame="Textures/UI/shine/shadow" />
      <sprite x={92} y={-8} w={196} h={196} frame="Textures/Home/Item/backpack_hd" />
    </Stage>
    <Well y={H / 2 - 372 - LIST.h / 2} {...LIST} />
    <scroll name="List" y={H / 2 - 372 - LIST.h / 2} {...LIST} content={at('view/content')} vertical>
      <VirtualList />
      <node name="view" w={LIST.w} h={LIST.h - 8}>
        <Mask />
        <node name="content" y={LIST.h / 2 - 4} anchorY={1} {...LIST}>
          <Layout type="grid" limit="columns" count={4} gapX={20} gapY={20} padTop={22} padLeft={28} />
          <node from={RelicMedal} />
        </node>
      </node>
    </scroll>
    <Heading name="Empty" active={false} y={-100} size={30} on="bare" color="#A0715A" text="还没有法宝" />
    <Button name="Back" meaning="jade" y={-H / 2 + 90} w={300} h={104} text="返回" />
  </Popup>
)
