import { at, Layout, Mask } from '#engine'
import { Layouter } from '#framework/lists/Layouter'
import { PetEggRate } from '#pets/PetEggRate'
import RewardCell from '#prefabs/Home/Part/RewardCell'
import { Body, Heading, Popup, Row } from '#prefabs/kit'
import { Eggs } from '#prefabs/kit/Egg'
import { Stage } from '#prefabs/kit/Stage'

const [W, H] = [636, 712]
const LIST = { w: 572, h: 324 }

const Item = () => (
  <node name="Item" w={LIST.w} h={146}>
    <Row w={LIST.w} h={146} />
    <node from={RewardCell} x={-206} y={4} />
    <Heading name="Name" x={-128} y={4} anchorX={0} size={34} on="bare" color="#7A3A2E" />
    <Heading name="Rate" x={254} y={4} anchorX={1} size={50} on="gold" color="#FFE14A" />
  </node>
)

export default (
  <Popup
    name="PetEggRate"
    titleId="pet_egg_rate_title"
    view={<PetEggRate />}
    hint="点击空白处关闭"
    w={W}
    h={H}
    plate={{ w: 340, h: 92, tassels: false }}
  >
    <Stage name="Stage" y={H / 2 - 168} w={572} h={264} frame="Textures/Home/Stage/portrait">
      <sprite y={-88} w={300} h={60} frame="Textures/UI/shine/shadow" />
      <Eggs y={-100} size={140} />
    </Stage>
    <Body y={24} size={27} color="#7A3A2E" id="pet_egg_rate_sure" />
    <scroll name="ScrollView" y={-164} {...LIST} content={at('view/content')} vertical>
      <node name="view" {...LIST}>
        <Mask />
        <node name="content" y={LIST.h / 2} anchorY={1} {...LIST}>
          <Layout type="column" gapY={14} padTop={8} resize="node" />
          <Layouter />
          <Item />
        </node>
      </node>
    </scroll>
  </Popup>
)
