import { at, Layout, Mask } from '#engine'
import { VirtualList } from '#framework/lists/VirtualList'
import AvatarCell from '#prefabs/Home/Part/AvatarCell'
import RedPoint from '#prefabs/Home/Part/RedPoint'
import { Button, Heading, PageTab, PageTabs, Pill, Popup, Well } from '#prefabs/kit'
import { Stage } from '#prefabs/kit/Stage'
import { SetAvatar } from '#profile/SetAvatar'

const W = 636
const H = 880
const GRID = { w: 560, h: 316 }
const CELL = 124

export default (
  <Popup
    name="SetAvatar"
    titleId="avatar_title"
    view={<SetAvatar />}
    hintId="common_click_close"
    w={W}
    h={H}
    plate={{ w: 300, h: 92, tassels: false }}
  >
    <Stage name="Scene" y={H / 2 - 162} w={572} h={248} frame="Textures/Home/Stage/portrait">
      <node from={AvatarCell} name="Preview" y={22} scale={2.1} />
      <Pill name="Desc" y={-92} w={220} h={48}>
        <Heading name="Label" on="bare" size={26} color="#FFF4DE" />
      </Pill>
    </Stage>
    <PageTabs name="Tabs" y={98} w={572} colour="blue">
      <PageTab name="Avatar" x={-138} y={3} w={270} id="avatar_tab">
        <node from={RedPoint} x={122} y={26} />
      </PageTab>
      <PageTab name="Frame" x={138} y={3} w={270} id="avatar_frame_tab">
        <node from={RedPoint} x={122} y={26} />
      </PageTab>
    </PageTabs>
    <Well y={-118} w={572} h={GRID.h + 12} />
    <scroll name="List" y={-118} {...GRID} content={at('view/content')} vertical>
      <VirtualList />
      <node name="view" {...GRID}>
        <Mask />
        <node name="content" y={GRID.h / 2} anchorY={1} {...GRID}>
          <Layout type="grid" limit="columns" count={4} gapX={12} gapY={24} padTop={20} padLeft={14} />
          <node name="Item" w={CELL} h={CELL}>
            <sprite
              name="Chosen"
              w={CELL + 18}
              h={CELL + 18}
              frame="Textures/UI/card/light"
              slice={34}
              color="#FF9A2E"
            />
            <sprite name="Bg" w={CELL} h={CELL} frame="Textures/UI/cell/plain" slice={36} />
            <node from={AvatarCell} y={3} scale={1.52} />
          </node>
        </node>
      </node>
    </scroll>
    <Button name="Confirm" y={-H / 2 + 92} w={320} h={104} id="dlg_btn_confirm" />
  </Popup>
)
