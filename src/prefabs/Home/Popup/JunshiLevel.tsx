import { JunshiLevel } from '#advisor/JunshiLevel'
import { LevelRoad } from '#advisor/LevelRoad'
import { LevelSpot } from '#advisor/LevelSpot'
import { at, Layout, Mask, Widget } from '#engine'
import { MultiStateNode } from '#framework/display/MultiStateNode'
import { VirtualList } from '#framework/lists/VirtualList'
import { ModelSlot } from '#game/ui/ModelSlot'
import ZhuGeLiang from '#prefabs/Fight/Entity/@bd_zhugeliang/ZhuGeLiang'
import RewardCell from '#prefabs/Home/Part/RewardCell'
import { BackButton, Bar, Heading, TitlePlate } from '#prefabs/kit'
import { Actor } from '#prefabs/kit/Actor'
import { Backdrop } from '#prefabs/kit/Backdrop'
import { BEYOND, BlockAll, Clear, Lacquer } from '#prefabs/kit/Clear'
import { Halo, Twinkle } from '#prefabs/kit/Motion'

const HEAD = 186 // height of what stays above the road
const ROW = 200
const ROAD = 1200 // after which its picture comes again
const PLATE = 40 // after which the carpet's pattern comes again
const TALLEST = 1640 // of all screens
const down = (y: number) => -y

const signs = [0, 1].map(state => `Textures/Home/Junshi/level_${state}`)
const twinkles: [x: number, y: number, size: number][] = [
  [-92, 66, 44],
  [94, 40, 36],
  [70, -70, 28],
]

const Spot = () => (
  <node name="Row" w={750} h={ROW}>
    <LevelSpot />
    <node name="Place">
      <node name="Model" y={-46}>
        <sprite w={120} h={36} frame="Textures/UI/shine/shadow" />
        <node name="Slot">
          <ModelSlot />
        </node>
        <Heading name="Label" x={78} y={56} size={28} />
      </node>
      <node name="Item" y={14}>
        <Halo name="Effect" />
        <sprite y={-66} w={150} h={36} frame="Textures/UI/shine/shadow" />
        <node from={RewardCell} scale={1.11} />
        <node name="Twinkle">
          {twinkles.map(([x, y, size]) => (
            <Twinkle x={x} y={y} size={size} />
          ))}
        </node>
      </node>
      <sprite name="Check" x={48} y={64} w={56} h={56} frame="Textures/UI/badge/check" />
      <sprite name="Level" y={-70} w={112} h={50}>
        <MultiStateNode stateFrames={signs} />
        <Heading name="Label" y={3} size={26} id="jsdj_level" />
      </sprite>
      <node name="Event" w={200} h={190} />
    </node>
    <node name="Newbie" w={170} h={170} />
  </node>
)

const marches = { 'ArmL.rotZ': 60, 'ArmL.rotX': -40, 'ArmR.rotZ': -30, 'LegL.rotX': 24, 'LegR.rotX': -24 }
const cape = [{ kind: 'cape', color: '#E8452F', trim: '#FFC53A' }] as const

/** A carpet is rolled out as far as the player has come; the lord stands at its end. */
const Progress = () => (
  <node name="ProgressBar">
    <node name="Bar" anchorY={1} w={108}>
      <Mask />
      <node name="Carpet">
        {Array.from({ length: Math.ceil(TALLEST / PLATE) + 1 }, (_, i) => (
          <sprite y={down(i * PLATE)} anchorY={1} w={108} h={PLATE + 0.5} frame="Textures/Home/Junshi/carpet" />
        ))}
      </node>
    </node>
    <node name="Cur">
      <sprite y={-8} w={158} h={46} frame="Textures/Home/Scroll/rod" slice={44} />
      <sprite y={34} w={110} h={30} frame="Textures/UI/shine/shadow" />
      <Actor of={ZhuGeLiang} y={32} size={92} yaw={12} back={[...cape]} unarmed pose={marches} />
      <sprite y={-8} w={55} h={58} frame="Textures/UI/home/level" />
      <Heading name="Label" y={-7} on="gold" size={24} />
    </node>
  </node>
)

export default (
  <node name="JunshiLevel" w={750} h={1334}>
    <Clear />
    <JunshiLevel />
    <BlockAll />
    <sprite w={750} h={1700} frame="Textures/UI/panel/white" color="#8FD08A">
      <Widget left={0} right={0} />
    </sprite>
    <scroll name="ScrollView" anchorY={1} w={750} h={1334 - HEAD} content={at('view/content')} vertical>
      <Widget left={0} right={0} top={HEAD - 16} bottom={-BEYOND} />
      <VirtualList hCenterify />
      <node name="view" anchorY={1} w={750} h={1334 - HEAD}>
        <Widget left={0} right={0} top={0} bottom={0} />
        <Mask />
        <node name="shadow">
          <LevelRoad />
          <node name="Tiles">
            {[0, 1, 2].map(i => (
              <Backdrop y={down(ROAD * i)} anchorY={1} h={ROAD + 1} strip={218} frame="Textures/Home/Bg/road" />
            ))}
          </node>
          <Progress />
        </node>
        <node name="content">
          <Layout type="column" padBottom={60 + BEYOND} />
          <Spot />
        </node>
      </node>
    </scroll>
    <node name="Top" anchorY={1} w={750} h={HEAD}>
      <Widget left={0} right={0} top={0} />
      <node y={down(HEAD / 2)} w={750}>
        <Widget left={0} right={0} />
        <Lacquer frame="Textures/UI/home/top" h={HEAD} slice={60} beyond={1} />
      </node>
      <TitlePlate y={down(48)} w={330} h={78} size={43} id="jsdj_title" />
      <node name="LevelBar" y={down(128)}>
        <Bar name="Progress" x={20} w={430} h={40} colour="blue" text="" />
        <sprite x={-206} w={76} h={80} frame="Textures/UI/home/level" />
        <Heading name="Level" x={-206} y={1} on="gold" size={32} />
      </node>
    </node>
    <BackButton name="Back" x={-305}>
      <Widget bottom={30} />
    </BackButton>
  </node>
)
