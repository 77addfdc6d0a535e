import { Animation, Layout, Widget } from '#engine'
import { KvWidget, SafeType } from '#framework/layout/KvWidget'
import { Layouter } from '#framework/lists/Layouter'
import { Body, Heading, IconButton, Pill } from '#prefabs/kit'
import { Bottom, FightFrame, Shelf, Speed, Top } from '#prefabs/kit/FightFrame'
import Card from '../Parts/Card'
import PetIcon from '../Parts/PetIcon'

const ELEMENTS = 'Textures/Fight/UI/Elements'
const WATER = 'Textures/Fight/UI/Water'

/** The bottle sways when water comes in. */
const sway = {
  length: 0.45,
  tracks: {
    '.angle': [
      [0, 0],
      [0.08, 9],
      [0.2, -7],
      [0.33, 4],
      [0.45, 0],
    ],
  },
}

const Bottle = () => (
  <node name="Bottle" w={134} h={148}>
    <Animation defaultClip="sway" clips={{ sway }} />
    <sprite w={134} h={148} frame={`${WATER}/bottle`} />
    <sprite name="Full" w={134} h={148} frame={`${WATER}/full`} fillBy="y" fill={0.5} />
    <sprite w={134} h={148} frame={`${WATER}/cork`} />
    <Heading name="Value" on="blue" y={-26} size={52} text="0" />
  </node>
)

const Hint = () => (
  <node name="Hint" x={150} y={116} active={false}>
    <sprite w={400} h={70} frame="Textures/UI/panel/row" slice={24}>
      <Body y={2} w={370} h={40} size={26} id="fight_water_hint" overflow="shrink" />
    </sprite>
    <sprite x={-132} y={-44} w={34} h={26} frame={`${ELEMENTS}/tail`} />
  </node>
)

const Progress = () => (
  <sprite name="Progress" x={-61} y={-51} w={420} h={78} frame="Textures/UI/title/red" slice={32}>
    <Heading name="Normal" on="lacquer" y={13} size={29} />
    <sprite y={-14} w={348} h={23} frame="Textures/UI/bar/track" slice={14} />
    <sprite
      name="Progress"
      x={-170}
      y={-14}
      anchorX={0}
      w={340}
      h={15}
      frame="Textures/UI/bar/gold"
      slice={12}
      fill={0}
    />
    <node name="Boss" active={false}>
      <Heading name="Text" on="lacquer" y={13} size={29} />
      <sprite x={178} y={-10} w={52} h={52} frame={`${ELEMENTS}/boss`} />
    </node>
  </sprite>
)

const Keys = () => (
  <node name="BoxBg" x={-270} y={480}>
    <sprite x={-56} y={-23} w={72} h={198} frame={`${ELEMENTS}/strip`} slice={22} />
    <sprite name="Box" x={-56} y={38} w={58} h={54} frame="Textures/Fight/UI/Box/closed" />
    <node name="Keys">
      {[-9, -47, -85].map(y => (
        <sprite name="Key" x={-56} y={y} w={38} h={38} frame={`${ELEMENTS}/box_key_gray`} />
      ))}
    </node>
    <node name="Event" x={-56} y={-23} w={72} h={198} />
  </node>
)

/** Over the fights of a chapter. */
export default (
  <node name="FightView" w={750} h={1334}>
    <Widget left={0} right={0} top={0} bottom={0} />

    <FightFrame />
    <node name="UI" w={750} h={1334}>
      <Widget left={0} right={0} top={0} bottom={0} />
      <Bottom name="WaterArea">
        <node name="Left" x={-297} y={242}>
          <node name="Water" w={134} h={148}>
            <Bottle />
            <Hint />
          </node>
        </node>
        <node name="Right" x={327} y={230}>
          <Speed />
        </node>
      </Bottom>
      {/* mirrored and twice as long, so that the row leaves to the right, past the speed button */}
      <Bottom name="PlayerPets" up={230} x={275} scaleX={-2}>
        <node name="Container" anchorX={1} scaleX={-0.5}>
          <Layout type="row" gapX={10} resize="node" />
          <Layouter />
          <node from={PetIcon} />
        </node>
      </Bottom>
      <Shelf>
        <node name="Container" y={87}>
          <Layout type="row" gapX={12} resize="node" />
          <node from={Card} />
        </node>
      </Shelf>
      <Top name="Info">
        <node name="Container">
          <IconButton name="Pause" x={-327} y={-52} w={70} icon="Textures/UI/icon/pause" />
          <Progress />
          <Pill name="Coin" x={275} y={-52} w={168} h={50}>
            <sprite x={-72} w={54} h={54} frame="Textures/UI/price/gold" />
            <Heading name="Value" x={14} size={29} text="0" />
          </Pill>
        </node>
      </Top>
    </node>

    <node name="Box" w={750} h={1334}>
      <KvWidget top={0} safeTop={SafeType.ADD} />
      <Keys />
      <sprite name="Box" w={130} h={120} frame="Textures/Fight/UI/Box/closed" active={false} />
      <node name="Key" w={48} h={48} active={false}>
        <sprite name="Bg" w={130} h={130} frame="Textures/UI/shine/halo" color="#FFF3A8" />
        <sprite w={48} h={48} frame={`${ELEMENTS}/box_key_flying`} />
      </node>
    </node>
  </node>
)
