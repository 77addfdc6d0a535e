import { at, Layout, Mask, Widget } from '#engine'
import type { NodeAttrs } from '#engine/jsx-runtime'
import { VirtualList } from '#framework/lists/VirtualList'

/** Cards of pets in rows of five, in a node that says how high they may stand. The child is their template. */
export const PetList = ({ h = 0, centred = false, children }: NodeAttrs & { centred?: boolean }) => (
  <scroll name="ScrollView" anchorY={1} w={750} h={h} content={at('view/content')} vertical>
    <Widget top={0} bottom={0} />
    <VirtualList hCenterify={centred} />
    <node name="view" anchorY={1} w={750} h={h}>
      <Widget top={0} bottom={0} />
      <Mask />
      <node name="content">
        <Layout type="grid" limit="columns" count={5} gapX={14} gapY={18} padLeft={27} padTop={13} padBottom={30} />
        {children}
      </node>
    </node>
  </scroll>
)
