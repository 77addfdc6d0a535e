import { at, Layout, Mask } from '#engine'
import { Layouter } from '#framework/lists/Layouter'
import { VirtualList } from '#framework/lists/VirtualList'
import { PetEvoRule } from '#pets/PetEvoRule'
import { PetRuleItem } from '#pets/PetRuleItem'
import { Heading, PageTab, PageTabs, Popup, Well } from '#prefabs/kit'
import { PetCard } from '#prefabs/kit/PetCard'

const [W, H] = [660, 1080]
const LIST = { w: 604, h: 868 }
const PITCH = 196

/** All that the last pet lacks is in "Arrow" and "Materials". */
const Item = () => (
  <node name="PetRuleItem" w={LIST.w} h={PITCH}>
    <PetRuleItem />
    <node name="Arrow">
      <sprite x={-206} y={-78} angle={-90} w={62} h={50} frame="Textures/Fight/UI/Sign/arrow" />
      <Well x={76} y={20} w={432} h={142} />
      <Heading x={-94} y={20} size={62} on="gold" color="#FFE14A" text="+" />
    </node>
    <PetCard x={-206} y={20} />
    <node name="Materials" x={106} y={20} h={142} scale={0.86}>
      <Layout type="row" gapX={16} resize="node" />
      <Layouter />
      <PetCard />
    </node>
  </node>
)

export default (
  <Popup
    name="PetEvoRule"
    titleId="pet_evo_rule_title"
    view={<PetEvoRule />}
    hint="点击空白处关闭"
    w={W}
    h={H}
    plate={{ w: 340, h: 92, tassels: false }}
  >
    <PageTabs name="Tabs" y={H / 2 - 104} w={604} colour="blue">
      <PageTab name="A" x={-146} y={3} w={284} color="#4AACF7" id="pet_evo_rule_a" />
      <PageTab name="S" x={146} y={3} w={284} color="#4AACF7" id="pet_evo_rule_s" />
    </PageTabs>
    <scroll name="List" y={-80} {...LIST} content={at('view/content')} vertical>
      <VirtualList />
      <node name="view" {...LIST}>
        <Mask />
        <node name="content">
          <Layout type="column" padTop={10} />
          <Item />
        </node>
      </node>
    </scroll>
  </Popup>
)
