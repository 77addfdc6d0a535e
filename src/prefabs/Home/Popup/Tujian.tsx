import { at, Block, Layout, Mask, Widget } from '#engine'
import { Layouter } from '#framework/lists/Layouter'
import { VirtualList } from '#framework/lists/VirtualList'
import { ModelSlot } from '#game/ui/ModelSlot'
import { MonsterCard } from '#home/book/MonsterCard'
import { Tujian } from '#home/book/Tujian'
import RedPoint from '#prefabs/Home/Part/RedPoint'
import { Dim, Heading, IconButton, Pill, TitlePlate } from '#prefabs/kit'

const BOOK = { w: 706, h: 1076 }
const CARD = { w: 286, h: 268 }
const PAGE = { w: 620, h: 872 }
const MIDDLE = 17 // of the page, right of the book's

const Card = () => (
  <node name="Card" {...CARD}>
    <MonsterCard />
    <sprite {...CARD} frame="Textures/Home/Tujian/card" />
    <sprite name="Shadow" y={-50} w={150} h={40} frame="Textures/UI/shine/shadow" />
    <node name="Model" y={-52}>
      <ModelSlot />
    </node>
    <Heading name="Name" y={-92} size={29} on="bare" />
    <sprite name="Diamond" x={-106} y={88} w={58} h={58} frame="Textures/Home/Item/gem_0" />
    <node from={RedPoint} name="Red" x={134} y={122} />
  </node>
)

export default (
  <node name="Tujian" w={750} h={1334}>
    <Widget left={0} right={0} top={0} bottom={0} />
    <Tujian />
    <Dim name="Cover" />
    <node name="Content" {...BOOK}>
      <Block />
      <sprite {...BOOK} frame="Textures/Home/Tujian/book" />
      <TitlePlate name="Title" y={BOOK.h / 2 - 10} w={360} h={92} size={50} id="tj_title">
        <Block />
      </TitlePlate>
      <scroll
        name="Monsters"
        x={MIDDLE}
        y={48}
        {...PAGE}
        content={at('view/content')}
        horizontal
        vertical={false}
        inertia={false}
      >
        <VirtualList snap snapTarget={at('Middle')} snapForceRatio={0.15} />
        <node name="Middle" />
        <node name="view" {...PAGE}>
          <Mask />
          <node name="content" {...PAGE}>
            <Layout type="row" />
            <node name="Page" {...PAGE}>
              <Layouter />
              <Layout type="grid" limit="columns" count={2} gapX={12} gapY={16} padLeft={18} padTop={18} />
              <Card />
            </node>
          </node>
        </node>
      </scroll>
      <node name="TurnPage" x={MIDDLE} y={-436}>
        <IconButton name="Prev" x={-178} w={76} icon="Textures/UI/icon/left">
          <node from={RedPoint} name="Red" x={34} y={34} />
        </IconButton>
        <Pill w={170} h={58} />
        <Heading name="Page" y={1} on="bare" size={32} color="#FFF4DE" id="tj_page" />
        <IconButton name="Next" x={178} w={76} icon="Textures/UI/icon/right">
          <node from={RedPoint} name="Red" x={34} y={34} />
        </IconButton>
      </node>
    </node>
    <Heading name="CloseHint" y={-580} size={26} color="#E6DCF2" id="common_click_close" />
  </node>
)
