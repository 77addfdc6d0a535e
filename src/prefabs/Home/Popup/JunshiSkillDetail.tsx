import { JunshiSkillDetail } from '#advisor/JunshiSkillDetail'
import { at, Block, Layout, Widget } from '#engine'
import { MultiStateNode } from '#framework/display/MultiStateNode'
import { Layouter } from '#framework/lists/Layouter'
import { Price } from '#game/parts/Price'
import { Body, Button, Dim, Heading, IconText, NightPanel, Panel, TitlePlate } from '#prefabs/kit'
import { Rays } from '#prefabs/kit/Offer'
import { Sparkle } from '#prefabs/kit/Sparkle'

const W = 636
const H = 640
/** Distances from the panel's upper edge. */
const down = (y: number) => H / 2 - y

const types = [1, 2, 3, 4, 5].map(type => `Textures/Home/Attr/skill_${type}`)

const Row = () => (
  <NightPanel name="Attr" w={572} h={56}>
    <sprite name="Icon" x={-252} w={38} h={38} color="#8CCBFF">
      <MultiStateNode stateFrames={types} />
    </sprite>
    <Heading name="Name" x={-222} anchorX={0} on="bare" size={27} color="#8CCBFF" />
    <node name="Values">
      <Heading name="Basic" x={144} anchorX={1} size={31} />
      <Heading name="Addon" x={266} anchorX={1} size={27} color="#9BF06A" />
    </node>
  </NightPanel>
)

const Upgrade = () => (
  <Button name="Upgrade" w={276} h={128}>
    <Heading name="Label" y={34} on="gold" size={42} id="junshi_upgrade" />
    <node name="Pieces" x={-62} y={-22}>
      <IconText icon={at('Icon')} label={at('Label')} room={130} />
      <sprite name="Icon" w={46} h={46} />
      <Heading name="Label" on="gold" size={29} />
    </node>
    <node name="Need" x={66} y={-22}>
      <Price />
      <IconText icon={at('Icon')} label={at('Label')} room={130} />
      <sprite name="Icon" w={38} h={38} frame="Textures/UI/price/gold" />
      <Heading name="Label" on="gold" size={31} />
    </node>
  </Button>
)

export default (
  <node name="JunshiSkillDetail" w={750} h={1334}>
    <Widget left={0} right={0} top={0} bottom={0} />
    <JunshiSkillDetail />
    <Dim name="Cover" />
    <node name="Content" y={-96} w={W} h={H}>
      <Block />
      <Rays y={down(-150)} r={420} color="#FFF3C4" alpha={120} />
      <Panel w={W} h={H} />
      <node name="Icon" y={down(-146)}>
        <sprite w={208} h={240} frame="Textures/Fight/UI/Grid/skill">
          <Block />
        </sprite>
        <sprite name="State" y={27} w={134} h={134} />
        <node name="Level" y={-76}>
          <Heading name="Label" size={44} id="card_level" />
        </node>
        <Sparkle r={150} />
      </node>
      <TitlePlate y={down(4)} w={300} h={88}>
        <Block />
      </TitlePlate>
      <Heading name="Name" y={down(0)} size={48} on="lacquer" />
      <Body name="Desc" y={down(104)} w={540} h={84} size={28} lineHeight={40} overflow="shrink" wrap />
      <node name="Attrs" y={down(277)}>
        <Layout type="column" gapY={6} resize="node" />
        <Layouter />
        <Row />
      </node>
      <node name="Buttons" y={down(526)} h={128}>
        <Layout type="row" gapX={20} resize="node" />
        <Button name="Use" meaning="jade" w={276} h={128} size={50} id="junshi_use" />
        <Upgrade />
      </node>
    </node>
    <Heading name="CloseHint" y={-460} size={26} color="#E6DCF2" id="common_click_close" />
  </node>
)
