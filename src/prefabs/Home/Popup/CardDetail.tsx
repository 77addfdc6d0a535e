import { at, Block, Layout, Mask, Widget } from '#engine'
import type { NodeAttrs } from '#engine/jsx-runtime'
import { MultiStateNode } from '#framework/display/MultiStateNode'
import { Layouter } from '#framework/lists/Layouter'
import { ModelSlot } from '#game/ui/ModelSlot'
import { CardDetail } from '#home/heroes/CardDetail'
import {
  Bar,
  Body,
  Button,
  cellFrames,
  Dim,
  Heading,
  NightPanel,
  Pill,
  PlainPanel,
  Row,
  TitlePlate,
  VideoButton,
} from '#prefabs/kit'
import { AttrRow } from '#prefabs/kit/AttrRow'
import { Graded } from '#prefabs/kit/Graded'
import { UpgradeButtons } from '#prefabs/kit/UpgradeButtons'

const W = 670
const H = 1100
/** Distances from the panel's upper edge. */
const down = (y: number) => H / 2 - y

const MODEL = { above: 388, below: 40 } // of its feet

const GRADES = ['blue', 'purple', 'orange', 'red']
const stages = (kind = '') => GRADES.map(name => `Textures/UI/stage/${name}${kind}`)
const posts = ['Textures/Home/Post/0', 'Textures/Home/Post/1']

const Skin = () => (
  <node name="Skin" w={100} h={104}>
    <Graded name="Bg" frames={cellFrames.slice(1)} w={96} h={96} slice={36} />
    <node name="Mask" y={3} w={80} h={78}>
      <Mask />
      <sprite name="Image" y={2} w={90} h={80} />
    </node>
    <sprite name="Check" x={36} y={-32} w={42} h={42} frame="Textures/UI/badge/check" />
  </node>
)

const Skill = ({ id, color, ...place }: NodeAttrs & { id: string; color: string }) => (
  <Row name="Skill" w={626} h={112} {...place}>
    <Graded name="Bg" frames={GRADES.map(name => `Textures/UI/plate/${name}`)} x={-253} y={3} w={92} h={92} />
    <sprite name="Icon" x={-253} y={11} w={54} h={54} />
    <sprite name="TypeBg" x={-156} y={30} w={78} h={36} frame="Textures/UI/panel/shade" slice={14} color={color}>
      <Heading name="Label" on="bare" size={24} id={id} />
    </sprite>
    <scroll name="ScrollView" x={45} y={-17} w={482} h={60} content={at('view/Desc')} vertical>
      <node name="view" w={482} h={60}>
        <Mask />
        <Body name="Desc" y={30} anchorY={1} w={482} size={22} lineHeight={30} alignX="left" color="#5A3A4A" wrap />
      </node>
    </scroll>
  </Row>
)

const attrs = ['life', 'attack', 'defense', 'crit', 'attack_speed', 'target']
/** Larger for fingers than for the eye. */
const Arrow = ({ name, side, icon }: { name: string; side: 1 | -1; icon: string }) => (
  <node name={name} x={(side * W) / 2} y={down(236)} w={100} h={130}>
    <sprite w={72} h={72} frame="Textures/UI/button/jade_middle" slice={30} />
    <sprite y={4} w={45} h={45} frame={`Textures/UI/icon/${icon}`} />
  </node>
)

export default (
  <node name="CardDetail" w={750} h={1334}>
    <Widget left={0} right={0} top={0} bottom={0} />
    <CardDetail />
    <Dim name="Cover" />
    <node name="Content" y={10} w={W} h={H}>
      <Block />
      <PlainPanel name="Panel" w={W} h={H} />
      <Graded name="Bg" frames={stages()} y={down(234)} w={638} h={434} />
      <sprite name="Glow" y={down(232)} w={380} h={380} frame="Textures/UI/shine/halo" alpha={150} />
      {/* weapons and plumes end at the frame */}
      <node
        name="Model"
        y={down(410)}
        w={628}
        h={MODEL.above + MODEL.below}
        anchorY={MODEL.below / (MODEL.above + MODEL.below)}
      >
        <Mask />
        <ModelSlot />
      </node>
      <Graded name="Fg" frames={stages('_front')} y={down(400)} w={638} h={100} />
      <TitlePlate name="Title" y={down(0)} w={320} h={86} size={50} tassels>
        <Block />
      </TitlePlate>

      <Graded
        name="Grade"
        frames={cellFrames.slice(1).map(frame => `${frame}_small`)}
        x={-252}
        y={down(62)}
        w={112}
        h={50}
        slice={20}
      >
        <Heading name="Label" y={2} size={28} />
      </Graded>
      <node name="SkinInfo" x={-248} y={down(160)}>
        <node name="Skins" y={52} anchorY={1} w={100}>
          <Layout type="column" gapY={8} resize="node" />
          <Layouter />
          <Skin />
        </node>
        <VideoButton name="Ad" active={false} y={-196} w={116} h={64} size={28} id="card_detail_skin_ad" />
      </node>
      <node name="Soul" x={258} y={down(74)} w={76} h={76}>
        <sprite name="Icon" w={76} h={76} />
      </node>
      <Arrow name="ArrowPrev" side={-1} icon="left" />
      <Arrow name="ArrowNext" side={1} icon="right" />

      <node name="Level" y={down(452)}>
        <Pill w={400} h={62} />
        <sprite name="Icon" x={-188} w={76} h={76} frame={posts[0]}>
          <MultiStateNode stateFrames={posts} state={0} />
        </sprite>
        <Heading name="Label" x={-100} size={34} id="card_detail_level" />
      </node>
      <node from={<Bar name="ProgressBar" x={76} y={down(452)} w={210} h={36} />}>
        <sprite name="Bar">
          <MultiStateNode stateFrames={['green', 'gold'].map(colour => `Textures/UI/bar/${colour}`)} state={0} />
        </sprite>
        <Heading name="Label" size={26} id="card_detail_cnt" />
        <sprite name="Arrow" x={102} y={4} w={50} h={50} frame="Textures/UI/icon/up" />
      </node>

      <node name="Skills">
        <Skill y={down(554)} id="card_detail_bisha" color="#E8452F" />
        <Skill y={down(674)} id="card_detail_beidong" color="#3F86E0" />
      </node>
      <node name="Attrs">
        {attrs.map((of, i) => (
          <AttrRow of={of} frames={stages('_night')} x={i % 2 ? 159 : -159} y={down(770 + 61 * Math.floor(i / 2))} />
        ))}
      </node>
      <UpgradeButtons y={down(1004)}>
        <Button name="Use" meaning="jade" w={198} h={112} size={46} id="card_use" />
      </UpgradeButtons>
      <Heading name="MaxLevel" y={down(1004)} on="gold" size={54} color="#FFE14A" id="card_detail_max_level" />
      <NightPanel name="SoulTips" active={false} x={86} y={down(158)} w={436} h={72}>
        <rich name="Label" w={404} h={36} size={23} color="#FFFFFF" overflow="shrink" />
      </NightPanel>
    </node>
    <Heading name="CloseHint" y={-586} size={26} color="#E6DCF2" id="common_click_close" />
  </node>
)
