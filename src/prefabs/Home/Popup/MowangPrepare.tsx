import { at, element, Layout, Particles, range, Widget } from '#engine'
import type { NodeAttrs } from '#engine/jsx-runtime'
import { LocalizeRichText } from '#framework/i18n/LocalizeRichText'
import { Layouter } from '#framework/lists/Layouter'
import { Countdown } from '#game/ui/Countdown'
import { ModelSlot } from '#game/ui/ModelSlot'
import { KingSkills } from '#modes/demonKing/KingSkills'
import { MowangPrepare } from '#modes/demonKing/MowangPrepare'
import { BackButton, Button, Heading, Pill, Sheet, SideButton, TitlePlate, VideoButton } from '#prefabs/kit'
import { Amount } from '#prefabs/kit/Amount'
import { Backdrop } from '#prefabs/kit/Backdrop'
import { Bubble } from '#prefabs/kit/Bubble'
import { BEYOND, BlockAll, Clear } from '#prefabs/kit/Clear'
import { HelpButton } from '#prefabs/kit/Help'
import { Place } from '#prefabs/kit/Place'

const BLOOD = 'Textures/UI/price/blood'

const Rich = element(LocalizeRichText)

/** Its tip opens to the right. */
const Skill = () => (
  <sprite name="Skill" w={88} h={88} frame="Textures/UI/plate/red">
    <sprite name="Icon" y={8} w={50} h={50} />
    <sprite name="Tip" active={false} x={236} w={360} h={96} frame="Textures/UI/panel/night" slice={20}>
      <label name="Label" w={324} h={72} size={24} lineHeight={34} color="#FFF4DE" wrap overflow="shrink" />
    </sprite>
  </sprite>
)

const Points = () => <Amount name="Points" y={-52} w={126} h={42} icon={BLOOD} text="" />

/** A place and what it earns. */
const Rank = ({ name, id, ...place }: NodeAttrs & { id: string }) => (
  <node name={name} {...place}>
    <Heading y={62} size={24} color="#D9CBEF" id={id} />
    <Place name="Place" y={10} size={66} place={4} />
    <Points />
  </node>
)

/** They rise from the lava. */
const Embers = () => (
  <node name="Embers" y={-60}>
    <Particles
      picture="Textures/UI/shine/scrap_round"
      color="#FFE27A"
      loop
      rate={range(9)}
      startLifetime={range(3, 5)}
      startSpeed={range(0)}
      startSizeX={range(5, 10)}
      shapeModule={{ type: 0, radius: 0, scale: { x: 750, y: 60, z: 0 }, angle: 0, arc: 0 }}
      velocityOvertimeModule={{ x: range(-30, 30), y: range(80, 170), z: range(0) }}
    />
  </node>
)

const Damage = () => (
  <sprite name="Damage" y={-338} w={700} h={206} frame="Textures/Fight/UI/Settle/board" slice={32}>
    <Rank name="Current" x={-258} y={4} id="mw_place" />
    <node name="Best" y={34}>
      <Heading y={36} size={24} color="#FFE9B0" id="mw_best" />
      <Heading name="Value" y={-8} w={330} h={80} size={62} on="gold" color="#FFE14A" overflow="shrink" />
    </node>
    <Rich name="Reach" y={-54} size={25} color="#FFF4DE" configId="mw_reach" />
    <node name="Lines">
      {[-172, 172].map(x => (
        <sprite x={x} y={4} w={4} h={136} frame="Textures/UI/panel/white" color="#6B5894" />
      ))}
    </node>
    <Rank name="Promotion" x={258} y={4} id="mw_next_place" />
    <node name="First" active={false}>
      <Points />
    </node>
    <Heading name="NotChallenged" active={false} size={40} color="#D9CBEF" id="mw_not_challenged" />
  </sprite>
)

export default (
  <node name="MowangPrepare" w={750} h={1334}>
    <Clear />
    <MowangPrepare />
    <BlockAll />
    <node name="Low" w={750} h={1334}>
      <Widget bottom={0} />
      <Backdrop y={-667} anchorY={0} h={1668} strip={300} frame="Textures/Home/Bg/lair" />
      <Embers />
      <sprite name="Shadow" x={4} y={-98} w={420} h={84} frame="Textures/UI/shine/shadow" />
      <node name="Model" x={4} y={-108} scale={1.83}>
        <ModelSlot />
      </node>
      <Sheet y={-667 - BEYOND} anchorY={0} w={770} h={468 + BEYOND}>
        <Widget left={-10} right={-10} target={at('../..')} />
      </Sheet>
      <Bubble name="Words" up tail={-20} y={-186} w={470} h={88} size={38} />
      <Damage />
      <node name="Buttons" y={-572}>
        <BackButton name="Back" x={-301} />
        <Button name="Challenge" x={-41} w={384} h={116} size={58} id="mw_challenge" />
        <VideoButton name="GetPoint" active={false} x={-41} w={384} h={116} size={46} id="mw_get_point" />
        <Pill name="Count" x={-41} y={78} w={220} h={44}>
          <Heading name="Label" on="bare" size={26} color="#56E600" id="mw_count" />
        </Pill>
        <Button name="Rank" meaning="jade" x={264} w={190} h={100} size={42} id="mw_rank" />
      </node>
    </node>
    <node name="Top" w={750} h={0}>
      <Widget top={0} />
      <HelpButton name="Info" x={-327} y={-52} />
      <TitlePlate name="Title" y={-60} w={390} h={90} size={54} text="" />
      <Pill name="Time" y={-128} w={300} h={46}>
        <sprite x={-116} w={34} h={34} frame="Textures/Home/Menu/hourglass" />
        <Heading name="Label" x={16} on="bare" size={25} color="#FFE9B0" id="mw_stays">
          <Countdown />
        </Heading>
      </Pill>
      <SideButton name="Next" x={317} y={-56} icon="Textures/Fight/UI/Elements/boss" id="mw_next" />
      {/* last: its tips lie over the others */}
      <sprite
        name="Skills"
        x={-314}
        y={-104}
        anchorY={1}
        w={104}
        h={296}
        frame="Textures/Fight/UI/Elements/strip"
        slice={22}
      >
        <Layouter />
        <Layout type="column" gapY={4} padTop={12} padBottom={12} resize="node" />
        <KingSkills />
        <Skill />
      </sprite>
    </node>
  </node>
)
