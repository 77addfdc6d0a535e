import { at, element, Layout, Mask, Widget } from '#engine'
import type { NodeAttrs } from '#engine/jsx-runtime'
import { MultiStateNode } from '#framework/display/MultiStateNode'
import { LocalizeRichText } from '#framework/i18n/LocalizeRichText'
import { VirtualList } from '#framework/lists/VirtualList'
import { SelectChapter } from '#home/chapters/SelectChapter'
import ZhuGeLiang from '#prefabs/Fight/Entity/@bd_zhugeliang/ZhuGeLiang'
import { BackButton, Body, Button, Heading, IconButton, IconText, Pill, TitlePlate } from '#prefabs/kit'
import { Actor } from '#prefabs/kit/Actor'
import { Backdrop } from '#prefabs/kit/Backdrop'
import { BlockAll, Clear } from '#prefabs/kit/Clear'
import { walk } from '#prefabs/kit/Figure'

const Rich = element(LocalizeRichText)

const PITCH = 590 // from chapter to chapter
const SKY = { w: 524, h: 640 }
const RISE = 60 // by which the landmark may stand out above the frame
const LOCK = -SKY.w / 2 - 12 // it hangs on the frame, over the road
const MIDDLE = 171 // of the pictures, from the middle of the screen

/** From the chapter before. */
const Road = () => (
  <node x={-PITCH / 2}>
    <sprite w={50} h={26} frame="Textures/UI/panel/white" color="#8E1D27" />
    {[-12, 12].map(x => (
      <sprite x={x} w={14} h={9} frame="Textures/UI/panel/white" color="#FFF1D0" />
    ))}
  </node>
)

const cape = [{ kind: 'cape', color: '#E8452F', trim: '#FFC53A' }] as const
const points = { 'ArmL.rotZ': 80, 'ArmL.rotX': -20, 'ArmR.rotZ': -10, 'Head.rotZ': -4 }

/** Its landmark before its sky. Locked ones are grey, and a lock hangs on the road that leads there. */
const Item = () => (
  <node name="Item" w={PITCH} h={SKY.h + 2 * RISE}>
    <Road />
    <node name="Sky" w={SKY.w} h={SKY.h}>
      <Mask />
      <sprite name="Picture" {...SKY} />
    </node>
    <sprite w={SKY.w + 20} h={SKY.h + 20} frame="Textures/Home/Scroll/frame" slice={28} />
    <node name="Front" y={RISE / 2} w={SKY.w} h={SKY.h + RISE}>
      <Mask />
      <sprite name="Icon" y={38} w={900} h={640} />
    </node>
    <node name="Lock">
      <sprite {...SKY} frame="Textures/UI/panel/shade" slice={18} color="#2E2440" alpha={130} />
      {[
        [108, '#3A2238'],
        [96, '#54407C'],
        [78, '#33264F'],
      ].map(([size, color]) => (
        <sprite x={LOCK} w={Number(size)} h={Number(size)} frame="Textures/Fight/UI/Sign/sun" color={`${color}`} />
      ))}
      <sprite x={LOCK} y={2} w={62} h={62} frame="Textures/UI/icon/lock" />
    </node>
  </node>
)

const Arrow = ({ name, x, icon }: NodeAttrs & { icon: string }) => (
  <IconButton name={name} x={x} y={-160} w={92} icon={`Textures/UI/icon/${icon}`} />
)

export default (
  <node name="SelectChapter" w={750} h={1334}>
    <Clear />
    <SelectChapter />
    <BlockAll />
    <Backdrop h={1668} strip={300} frame="Textures/Home/Bg/pages/chapter" />
    <node name="Content" w={750} h={1334}>
      <Widget left={0} right={0} top={0} bottom={0} />
      <scroll
        name="Chapters"
        y={MIDDLE}
        w={750}
        h={SKY.h + 2 * RISE}
        content={at('view/content')}
        horizontal
        vertical={false}
        inertia={false}
      >
        <Widget left={0} right={0} />
        <VirtualList snap snapTarget={at('Middle')} snapForceRatio={0.15} />
        <node name="Middle" />
        <node name="view" w={750} h={SKY.h + 2 * RISE}>
          <Widget left={0} right={0} />
          <Mask />
          <node name="content" w={PITCH} h={SKY.h + 2 * RISE}>
            <Layout type="row" />
            <Item />
          </node>
        </node>
      </scroll>
      {/* he walks while the pages slide by */}
      <sprite y={-96} w={110} h={30} frame="Textures/UI/shine/shadow" />
      <Actor
        name="Lord"
        of={ZhuGeLiang}
        y={-98}
        size={76}
        yaw={16}
        back={[...cape]}
        unarmed
        pose={points}
        more={{ Walk: walk }}
      />

      <TitlePlate w={384} h={88} size={50} id="select_chapter_title">
        <Widget top={31} />
      </TitlePlate>

      <TitlePlate y={-160} w={504} h={96} colour="jade" />
      <Heading name="Name" y={-155} w={430} h={66} on="jade" size={54} overflow="shrink" />
      <Arrow name="ArrowLeft" x={-314} icon="left" />
      <Arrow name="ArrowRight" x={314} icon="right" />
      <node name="Wave" y={-238}>
        <Pill w={244} h={52} />
        <Rich name="Label" font="title" size={29} color="#FFE9B0" configId="select_chapter_wave" />
      </node>
      <Body name="Desc" y={-322} w={600} h={90} size={29} lineHeight={42} color="#5A3A2A" wrap overflow="shrink" />

      <BackButton name="Back" x={-303}>
        <Widget bottom={132} />
      </BackButton>
      <node name="Buttons" w={750} h={200}>
        <Widget bottom={84} />
        <node name="Sweep" x={-135} y={-2}>
          <Button name="Btn" meaning="off" w={204} h={104} size={44} id="sweep_title">
            <MultiStateNode stateFrames={['off', 'gold'].map(face => `Textures/UI/button/${face}_big`)} state={0} />
          </Button>
          <Body name="Desc" y={-76} size={24} color="#7A4A3A" id="sweep_hint" />
          <node name="Tili" active={false} y={-78}>
            <IconText icon={at('Icon')} label={at('Need')} room={180} />
            <sprite name="Icon" w={44} h={44} frame="Textures/Home/Item/tili" />
            <Heading name="Need" size={34} />
          </node>
        </node>
        <Button name="Enter" x={171} w={376} h={134} size={68} id="select_chapter_enter" />
      </node>
    </node>
  </node>
)
