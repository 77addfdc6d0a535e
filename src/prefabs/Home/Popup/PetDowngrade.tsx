import { Layout } from '#engine'
import { Layouter } from '#framework/lists/Layouter'
import { PetDowngrade } from '#pets/PetDowngrade'
import RewardCell from '#prefabs/Home/Part/RewardCell'
import { Body, Button, Heading, PageTab, PageTabs, Popup, Well } from '#prefabs/kit'
import { PetCard } from '#prefabs/kit/PetCard'
import { Stage } from '#prefabs/kit/Stage'

const [W, H] = [636, 930]

export default (
  <Popup
    name="PetDowngrade"
    titleId="pet_detail_btn_downgrade"
    view={<PetDowngrade />}
    hint="点击空白处关闭"
    w={W}
    h={H}
    plate={{ w: 300, h: 92, tassels: false }}
  >
    <Stage name="Middle" y={H / 2 - 172} w={572} h={268} frame="Textures/Home/Stage/portrait">
      <PetCard y={-4} scale={1.36} />
    </Stage>
    <PageTabs name="Tabs" y={H / 2 - 366} w={572} colour="blue">
      <PageTab name="Level" x={-138} y={3} w={262} color="#4AACF7" id="pet_down_level" />
      <PageTab name="Grade" x={138} y={3} w={262} color="#4AACF7" id="pet_down_grade" />
    </PageTabs>
    <Body name="Tips" y={12} w={560} h={36} size={26} overflow="shrink" />
    <Well y={-116} w={572} h={184} />
    <node name="List" y={-116} h={142}>
      <Layout type="row" gapX={32} resize="node" />
      <Layouter />
      <node from={RewardCell} scale={1.1} />
    </node>
    <Heading name="Disable" active={false} y={-116} size={32} on="bare" color="#A0715A" />
    <Button name="Button" meaning="red" y={-H / 2 + 122} w={340} h={112} size={48} text="" />
  </Popup>
)
