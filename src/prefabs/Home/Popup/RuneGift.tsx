import { RuneGift } from '#advisor/RuneGift'
import { Layout } from '#engine'
import { Layouter } from '#framework/lists/Layouter'
import { Button, Goods, Heading, Popup } from '#prefabs/kit'
import { Rays } from '#prefabs/kit/Offer'
import { RunePlate } from '#prefabs/kit/RunePlate'
import { Stage } from '#prefabs/kit/Stage'

const [W, H] = [660, 852]

/** Tapped as a whole. */
const Pack = () => (
  <Goods name="Item" w={186} h={244}>
    <node name="IconArea" y={42} w={116} h={116}>
      <sprite name="Icon" w={116} h={116} />
    </node>
    <Heading name="Cnt" y={-22} size={34} />
    <sprite name="Layout" y={-80} w={156} h={60} frame="Textures/UI/button/gold_small" slice={22}>
      <Heading name="Price" y={3} size={32} on="gold" />
    </sprite>
  </Goods>
)

export default (
  <Popup
    name="RuneGift"
    view={<RuneGift />}
    titleId="rune_gift_title"
    hint="点击空白处关闭"
    w={W}
    h={H}
    plate={{ w: 340, h: 92, tassels: false }}
  >
    <node name="Banner" y={H / 2 - 270}>
      <Stage w={596} h={452} frame="Textures/Home/Stage/runes">
        <Rays y={64} r={190} color="#FFE9A0" alpha={150} />
        <RunePlate x={-168} y={52} angle={9} scale={1.06} image="eagle" grade={2} level={9} />
        <RunePlate x={168} y={52} angle={-9} scale={1.06} image="lotus" grade={1} level={19} />
        <RunePlate y={74} scale={1.5} image="dragon" grade={3} level={13} />
      </Stage>
      <Heading name="Name" y={-66} size={46} on="violet" color="#FFE98A" id="rune_gift_banner" />
      <Button name="Button" y={-154} w={300} h={108} size={50} text="" />
    </node>
    <node name="Goods" y={-H / 2 + 180} h={244}>
      <Layout type="row" gapX={18} resize="node" />
      <Layouter />
      <Pack />
    </node>
  </Popup>
)
