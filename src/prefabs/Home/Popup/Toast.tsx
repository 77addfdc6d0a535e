import { Layout, Widget } from '#engine'
import { LimitLabelWidth } from '#game/parts/LimitLabelWidth'
import { Toast } from '#game/views/Toast'
import { Heading } from '#prefabs/kit'

export default (
  <node name="Toast" w={750} h={1334}>
    <Widget left={0} right={0} top={0} bottom={0} />
    <Toast />
    <sprite name="Bg" y={170} frame="Textures/UI/pill/toast" slice={40}>
      <Layout
        type="grid"
        limit="columns"
        count={1}
        resize="node"
        padLeft={70}
        padRight={70}
        padTop={10}
        padBottom={10}
      />
      <Heading name="Label" on="bare" size={26} lineHeight={36} color="#FFF4DE">
        <LimitLabelWidth maxWidth={560} overflow="none" />
      </Heading>
    </sprite>
  </node>
)
