import { Block, Widget } from '#engine'
import { KvWidget, SafeType } from '#framework/layout/KvWidget'

/** How far whatever lies behind a page has to reach beyond it: more than a phone covers at either end. */
export const BEYOND = 160

/** Fills the screen but for what the phone covers: notch and home bar. For pages in place of a `Widget`. */
export const Clear = () => (
  <KvWidget left={0} right={0} top={0} bottom={0} safeTop={SafeType.ADD} safeBottom={SafeType.ADD} />
)

/** For such pages in place of a `Block`: what lies below them can't be touched beside them, either. */
export const BlockAll = () => (
  <node name="BlockAll">
    <Widget left={0} right={0} top={-BEYOND} bottom={-BEYOND} />
    <Block />
  </node>
)

/** Keeps something at the upper edge, below the notch. */
export const BelowNotch = ({ by }: { by: number }) => <KvWidget top={0} topFixed={by} safeTop={SafeType.ADD} />

/** Lacquer behind a bar, from edge to edge, and on where a screen's rim is not to be used. */
export const Lacquer = ({ frame, h, slice, beyond }: { frame: string; h: number; slice: number; beyond: 1 | -1 }) => (
  <node name="Lacquer" w={750} h={h}>
    <Widget left={0} right={0} />
    <sprite
      y={beyond * (h / 2 + 99)}
      h={200}
      frame="Textures/UI/panel/white"
      color={beyond > 0 ? '#C7372F' : '#B8302D'}
    >
      <Widget left={0} right={0} />
    </sprite>
    <sprite h={h + (beyond > 0 ? 2 : 0)} frame={frame} slice={slice}>
      <Widget left={0} right={0} />
    </sprite>
  </node>
)
