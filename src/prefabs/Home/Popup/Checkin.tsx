import { Checkin } from '#activities/Checkin'
import { CheckinDay } from '#activities/CheckinDay'
import { Block, Particles, range } from '#engine'
import type { NodeAttrs } from '#engine/jsx-runtime'
import { MultiStateNode } from '#framework/display/MultiStateNode'
import FuXing from '#prefabs/Fight/Guest/FuXing'
import { Button, CheckBox, Heading, Popup, VideoButton } from '#prefabs/kit'
import { Actor } from '#prefabs/kit/Actor'
import { Rays, Seal } from '#prefabs/kit/Offer'

const W = 700
const H = 946
const PITCH = { x: 214, y: 232 }
const LEAF = { w: 200, h: 222 }
const BUTTONS = -H / 2 + 100

const leaves = ['day', 'today'].map(name => `Textures/Home/Leaf/${name}`)

const Day = (place: NodeAttrs) => (
  <node name="Day" {...LEAF} {...place}>
    <CheckinDay />
    <Rays name="Glow" r={156} color="#FFC53A" alpha={255} />
    <sprite name="Bg" {...LEAF} frame={leaves[0]}>
      <MultiStateNode stateFrames={leaves} />
    </sprite>
    <Heading name="Later" y={76} size={30} on="lacquer" id="checkin_day" />
    <Heading name="Today" y={76} size={30} on="gold" id="checkin_day" />
    <sprite name="Icon" y={-8} />
    <Heading name="Cnt" y={-76} size={30} />
    <sprite name="Mask" y={-2} w={191} h={200} frame="Textures/UI/panel/shade" slice={20} color="#F8E6C2" alpha={150} />
    <Seal name="Got" drops text="已领" y={10} size={38} angle={12} />
    <VideoButton name="Ad" y={-76} w={184} h={62} size={27} id="checkin_once_more" />
    <sprite name="Focus" y={-4} w={216} h={232} frame="Textures/UI/card/light" slice={34} />
    <node name="Sparks">
      <Particles
        loop
        picture="Textures/UI/shine/twinkle"
        color="#FFE14A"
        rate={range(6)}
        startLifetime={range(0.6, 1.1)}
        startSpeed={range(8, 24)}
        startSizeX={range(14, 30)}
        shapeModule={{ type: 1, radius: 84, scale: { x: 1, y: 1, z: 1 }, angle: 0, arc: 360 }}
      />
    </node>
  </node>
)

const Last = () => (
  <node name="Day7" y={H / 2 - 642}>
    <Rays name="Glow" r={330} color="#FFC53A" alpha={255} />
    <sprite name="Bg" w={628} h={226} frame="Textures/Home/Leaf/last" />
    <Heading name="Label" y={79} size={30} on="lacquer" id="checkin_day" />
    <Actor of={FuXing} x={-214} y={-92} size={104} yaw={14} />
    {[20, 200].map((x, i) => (
      <node name={`Reward${i + 1}`} x={x}>
        <sprite name="Icon" y={-8} />
        <Heading name="Label" y={-80} size={28} on="gold" id={`checkin_d7_reward${i + 1}`} />
      </node>
    ))}
    <sprite name="Focus" y={-4} w={644} h={236} frame="Textures/UI/card/light" slice={34} />
  </node>
)

export default (
  <Popup
    name="Checkin"
    view={<Checkin />}
    titleId="checkin_title"
    w={W}
    h={H}
    plate={{ w: 376, h: 96, tassels: false }}
  >
    <Block />
    <Last />
    <node name="Days">
      {Array.from({ length: 6 }, (_, i) => (
        <Day x={((i % 3) - 1) * PITCH.x} y={H / 2 - 176 - Math.floor(i / 3) * PITCH.y} />
      ))}
    </node>
    {/* once all is taken, a reminder may be offered in the buttons' place */}
    <node name="Subscribe" active={false} y={BUTTONS}>
      <CheckBox name="Toggle" x={-110} on />
      <Heading x={30} size={30} on="bare" color="#7A3A2E" id="checkin_subscribe" />
    </node>
    <Heading name="Done" y={BUTTONS} size={34} on="bare" color="#7A3A2E" id="checkin_done" />
    <Button name="Get" x={-163} y={BUTTONS} w={300} h={112} id="checkin_get" />
    <VideoButton name="GetDouble" x={163} y={BUTTONS} w={300} h={112} size={44} id="checkin_get_double" />
    <Heading name="CloseHint" y={-H / 2 - 44} size={26} color="#E6DCF2" id="checkin_click_close" />
    <node name="NoMiniTouch" w={W} h={H} />
  </Popup>
)
