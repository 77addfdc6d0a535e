import { at, Layout, Mask } from '#engine'
import { VirtualList } from '#framework/lists/VirtualList'
import { CardSelection } from '#home/heroes/CardSelection'
import Card from '#prefabs/Home/Part/Card'
import { Heading, Pill, Popup, Well } from '#prefabs/kit'

const LIST = { w: 612, h: 636 }
const ITEM = { w: 146, h: 168 }
const GAP = 6

export default (
  <Popup name="CardSelection" view={<CardSelection />} titleId="xzkq_title" w={680} h={860}>
    <node name="Header" y={308}>
      <Pill w={320} h={64} />
      <node name="Reward">
        <sprite x={-84} w={76} h={76} frame="Textures/Home/Item/card_any" />
        <Heading name="Cnt" x={32} y={2} on="bare" size={30} color="#FFF4DE" id="xzkq_cnt" />
      </node>
    </node>
    <Well y={-72} w={LIST.w + 20} h={LIST.h + 20} />
    <scroll name="List" y={-72} {...LIST} content={at('view/content')} vertical>
      <VirtualList />
      <node name="view" {...LIST}>
        <Mask />
        <node name="content">
          <Layout
            type="grid"
            limit="columns"
            count={4}
            gapX={GAP}
            gapY={GAP + 4}
            padLeft={5}
            padTop={8}
            padBottom={8}
          />
          <node name="Item" {...ITEM}>
            <node from={Card} scale={0.88} />
          </node>
        </node>
      </node>
    </scroll>
  </Popup>
)
