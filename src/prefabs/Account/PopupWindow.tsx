import { PopupWindow } from '#app/PopupWindow'
import { at, Layout, Mask, Widget } from '#engine'
import { Button, Dim, Heading, Panel, TitlePlate, Well } from '#prefabs/kit'

const W = 620
const H = 700

export default (
  <node name="PopupWindow" w={750} h={1334}>
    <Widget left={0} right={0} top={0} bottom={0} />
    <PopupWindow />
    <Dim name="Cover" />
    <Panel name="Content" w={W} h={H}>
      <TitlePlate y={H / 2} w={400} />
      <Heading name="Title" y={H / 2 + 4} w={330} h={56} size={42} on="lacquer" overflow="shrink" />
      <Well y={55} w={W - 70} h={H - 260} />
      <scroll name="ScrollView" y={55} w={W - 90} h={H - 280} content={at('view/content')} vertical>
        <node name="view" w={W - 90} h={H - 280}>
          <Mask />
          <node name="content" y={(H - 280) / 2} w={W - 90} anchorY={1}>
            <Layout type="column" resize="node" padTop={10} padBottom={10} />
            <rich name="RichText" w={W - 130} size={26} lineHeight={40} color="#3A2238" alignX="left" wrap />
          </node>
        </node>
      </scroll>
      <Button name="Button" y={-H / 2 + 85} w={300} h={92} text="" />
    </Panel>
  </node>
)
