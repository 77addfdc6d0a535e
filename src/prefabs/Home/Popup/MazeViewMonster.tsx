import { at, Layout, type Prefab } from '#engine'
import { MultiStateNode } from '#framework/display/MultiStateNode'
import { Layouter } from '#framework/lists/Layouter'
import { MazeViewMonster } from '#modes/maze/MazeViewMonster'
import HuoLang from '#prefabs/Fight/Entity/@bd_huolang/HuoLang'
import KuLouWang from '#prefabs/Fight/Entity/@bd_kulouwang/KuLouWang'
import LangRen from '#prefabs/Fight/Entity/@bd_langren/LangRen'
import MoGuXiao from '#prefabs/Fight/Entity/@bd_moguxiao/MoGuXiao'
import XiaoYouLing from '#prefabs/Fight/Entity/@bd_xiaoyouling/XiaoYouLing'
import ZiBaoZhaDan from '#prefabs/Fight/Entity/@bd_zibaozhadan/ZiBaoZhaDan'
import RewardCell from '#prefabs/Home/Part/RewardCell'
import { Button, Popup } from '#prefabs/kit'
import { Actor } from '#prefabs/kit/Actor'
import { Rule } from '#prefabs/kit/Rule'
import { Stage } from '#prefabs/kit/Stage'

const [W, H] = [636, 752]

type Standing = [of: Prefab, x: number, y: number, size: number, yaw?: number]

/** Who waits there: monsters, an elite, the boss. */
const scenes: [frame: string, all: Standing[]][] = [
  [
    'day',
    [
      [XiaoYouLing, 0, -52, 140],
      [MoGuXiao, -142, -92, 146, 18],
      [MoGuXiao, 142, -92, 146, -18],
    ],
  ],
  [
    'dusk',
    [
      [LangRen, 0, -74, 126],
      [ZiBaoZhaDan, -146, -96, 104, 18],
      [ZiBaoZhaDan, 146, -96, 104, -18],
    ],
  ],
  [
    'fire',
    [
      [KuLouWang, 0, -90, 122],
      [HuoLang, -160, -98, 92, 18],
      [HuoLang, 160, -98, 92, -18],
    ],
  ],
]

export default (
  <Popup
    name="MazeViewMonster"
    titleId="mg_view_monster_title"
    view={<MazeViewMonster />}
    hint="点击空白处关闭"
    w={W}
    h={H}
    plate={{ w: 300, h: 92, tassels: false }}
  >
    <node name="Scene" y={H / 2 - 192}>
      <MultiStateNode isNode stateNodes={scenes.map((_, i) => at(`${i}`))} state={0} />
      {scenes.map(([frame, all], i) => (
        <Stage name={`${i}`} active={i === 0} w={572} h={320} frame={`Textures/Home/Maze/Stage/${frame}`}>
          {all.map(([of, x, y, size, yaw]) => (
            <node x={x} y={y}>
              <sprite w={size} h={size * 0.28} frame="Textures/UI/shine/shadow" />
              <Actor of={of} y={-4} size={size} yaw={yaw} />
            </node>
          ))}
        </Stage>
      ))}
    </node>
    <Rule y={-16} scale={0.9} size={36} text="打赢可得" room={204} />
    <node name="List" y={-106}>
      <Layout type="row" gapX={23} resize="node" />
      <Layouter />
      <node from={RewardCell} />
    </node>
    <Button name="OK" meaning="jade" y={-264} w={300} h={104} text="知道了" />
  </Popup>
)
