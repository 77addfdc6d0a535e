import { KvConsole } from '#debug/KvConsole'
import { at, Label, Mask, Widget } from '#engine'

const H = 380

/** Lines that a developer's code posts; the newest stands at the lower edge. */
export default (
  <node name="KvConsole" h={H}>
    <Widget left={0} right={0} bottom={0} />
    <KvConsole panel={at('Panel')} label={at('Panel/view/Label', Label)} />
    <sprite name="Panel" active={false} h={H} frame="Textures/UI/panel/white" color="#1E1230" alpha={225}>
      <Widget left={0} right={0} />
      <node name="view" w={750} h={H - 28}>
        <Mask />
        <label
          name="Label"
          x={-355}
          y={14 - H / 2}
          anchorX={0}
          anchorY={0}
          w={710}
          size={23}
          lineHeight={32}
          color="#9BF06A"
          alignX="left"
          wrap
        />
      </node>
    </sprite>
  </node>
)
