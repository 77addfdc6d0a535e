import { RuneDetail } from '#advisor/RuneDetail'
import { Block, Layout, Widget } from '#engine'
import { Layouter } from '#framework/lists/Layouter'
import { Button, CostButton, Dim, Heading, NightPanel, Panel, TitlePlate } from '#prefabs/kit'
import { Rays } from '#prefabs/kit/Offer'
import { RunePlate } from '#prefabs/kit/RunePlate'
import { Sparkle } from '#prefabs/kit/Sparkle'

const W = 660
const H = 640
const down = (y: number) => H / 2 - y

/** What the rune gives: by its level, or, with a star before the value, by its stars. */
const Attr = () => (
  <NightPanel name="Attr" w={588} h={54}>
    <node name="Key">
      <sprite name="Icon" x={-264} w={36} h={36} color="#FBB194" />
      <Heading name="Label" x={-234} anchorX={0} on="bare" size={25} color="#FBB194" />
      <sprite name="UpStar" x={-82} w={36} h={36} frame="Textures/UI/icon/star" />
    </node>
    <node name="Values">
      <Heading name="Basic" x={118} anchorX={1} size={29} />
      <Heading name="Addon" x={272} anchorX={1} size={25} color="#9BF06A" />
      <Heading name="UpStar" x={272} anchorX={1} size={25} color="#FFE14A" />
    </node>
  </NightPanel>
)

export default (
  <node name="RuneDetail" w={750} h={1334}>
    <Widget left={0} right={0} top={0} bottom={0} />
    <RuneDetail />
    <Dim name="Cover" />
    <node name="Content" y={-100} w={W} h={H}>
      <Block />
      <Rays y={H / 2 + 160} r={420} color="#FFC08A" alpha={200} />
      <Panel w={W} h={H} />
      <RunePlate name="Icon" y={H / 2 + 166} scale={1.9}>
        <Block />
        <Sparkle r={80} />
      </RunePlate>
      <TitlePlate name="Title" y={H / 2 - 4} w={300} h={84} size={46} tassels text="">
        <Block />
      </TitlePlate>
      <NightPanel x={-232} y={down(76)} w={116} h={54} />
      <Heading name="Grade" x={-232} y={down(76)} on="bare" size={34} />
      <Button name="View" meaning="jade" x={226} y={down(76)} w={160} h={64} size={27} id="fwxq_view" />
      <node name="Attrs" y={down(302)}>
        <Layout type="column" gapY={6} resize="node" />
        <Layouter />
        <Attr />
      </node>
      <CostButton
        name="Shengxing"
        y={down(552)}
        w={320}
        h={108}
        size={42}
        id="fwxq_btn_shengxing"
        cost=""
        currency="Textures/UI/price/xinghun"
      />
      <Heading name="Desc" y={down(552)} on="bare" size={32} color="#7A4A3A" />
    </node>
    <Heading name="CloseHint" y={-466} size={26} color="#E6DCF2" id="common_click_close" />
  </node>
)
