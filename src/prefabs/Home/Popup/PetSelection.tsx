import { at, Layout, Mask } from '#engine'
import { VirtualList } from '#framework/lists/VirtualList'
import { PetSelection } from '#pets/PetSelection'
import ShanDianMao from '#prefabs/Fight/Entity/@bd_shandianmao/ShanDianMao_PetFight'
import XianRenZhang from '#prefabs/Fight/Entity/@bd_xianrenzhang/XianRenZhang_PetFight'
import YanMo from '#prefabs/Fight/Entity/@bd_yanmo/YanMo_PetFight'
import { Popup, Well } from '#prefabs/kit'
import { Actor } from '#prefabs/kit/Actor'
import { PetCard } from '#prefabs/kit/PetCard'
import { Stage } from '#prefabs/kit/Stage'

const [W, H] = [660, 776]
const LIST = { w: 596, h: 344 }

const waiting = [
  { of: YanMo, x: -176, yaw: 18 },
  { of: ShanDianMao, x: -6, yaw: -14 },
  { of: XianRenZhang, x: 172, yaw: -22 },
]

export default (
  <Popup
    name="PetSelection"
    titleId="pet_selection_title"
    view={<PetSelection />}
    hint="点击空白处关闭"
    w={W}
    h={H}
    plate={{ w: 380, h: 92, tassels: false }}
  >
    <Stage y={H / 2 - 200} w={596} h={312} frame="Textures/Home/Stage/school">
      {waiting.map(({ x, ...pet }) => (
        <node x={x}>
          <sprite y={-106} w={140} h={38} frame="Textures/UI/shine/shadow" />
          <Actor {...pet} y={-110} size={128} />
        </node>
      ))}
    </Stage>
    <Well y={-172} w={LIST.w + 8} h={LIST.h + 8} />
    <scroll name="List" y={-172} {...LIST} content={at('view/content')} vertical>
      <VirtualList />
      <node name="view" {...LIST}>
        <Mask />
        <node name="content">
          <Layout type="grid" limit="columns" count={4} gapX={14} gapY={22} padTop={18} padLeft={21} />
          <PetCard />
        </node>
      </node>
    </scroll>
  </Popup>
)
