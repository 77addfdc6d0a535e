// What every fight's screen is built on.
import { at, Layout, type Prefab, Widget } from '#engine'
import type { NodeAttrs } from '#engine/jsx-runtime'
import { KvWidget, SafeType } from '#framework/layout/KvWidget'
import { Layouter } from '#framework/lists/Layouter'
import Card from '#prefabs/Fight/UI/Parts/Card'
import PetIcon from '#prefabs/Fight/UI/Parts/PetIcon'
import { IconButton } from './Button'
import { BelowNotch } from './Clear'

const WIDEST = 4000 // wider than any window

/** Bars keep to the edges, however high the screen is, and clear of what the phone covers there. */
export const Top = ({ down = 0, children, ...place }: NodeAttrs & { down?: number }) => (
  <node w={750} h={0} {...place}>
    <BelowNotch by={down} />
    {children}
  </node>
)
export const Bottom = ({ up = 0, children, ...place }: NodeAttrs & { up?: number }) => (
  <node w={750} h={0} {...place}>
    <KvWidget bottom={0} bottomFixed={up} safeBottom={SafeType.ADD} />
    {children}
  </node>
)

/** The ground has an end, wide windows go on: there hangs a curtain. */
const Curtain = ({ side }: { side: 1 | -1 }) => (
  <node x={side * 664} scaleX={-side}>
    <sprite w={1300} anchorX={1} frame="Textures/UI/curtain" slice={26}>
      <Widget top={0} bottom={0} target={at('../..')} />
    </sprite>
  </node>
)

/** Places on the field, and what lies over the fighters but below the bars. Heroes stand above "Anchor". */
export const FightFrame = ({ anchor = <Bottom name="Anchor" up={228} /> }: { anchor?: Prefab }) => [
  anchor,
  <node name="AnchorTop">
    <Widget top={0} />
  </node>,
  <node name="AnchorEvent" y={233} />,
  <node name="AnchorLeft" x={-288} />,
  <Curtain side={-1} />,
  <Curtain side={1} />,
  <node name="Hud" />,
  <node name="Numbers" />,
  <node name="Drag">
    <node name="Dragging" active={false}>
      <sprite name="Image" w={130} h={150} alpha={200} />
    </node>
  </node>,
]

/** The lacquered shelf below a fight: "Bg" and "Container" slide by themselves; the cards stand in "Container/Container". */
export const Shelf = ({ children }: { children?: NodeAttrs['children'] }) => (
  <Bottom name="Action">
    <node name="Bg">
      <node name="Container">
        <sprite y={85} w={WIDEST} h={200} frame="Textures/Fight/UI/Elements/shelf" />
        <sprite y={-115} w={WIDEST} h={200} frame="Textures/UI/panel/white" color="#A32B2C" />
      </node>
    </node>
    <node name="Container">{children}</node>
  </Bottom>
)

/** The row of those who fight from the start: nobody is deployed, so nobody has a price. */
export const Fighters = () => (
  <node name="Container" y={87}>
    <Layout type="row" gapX={12} resize="node" />
    <node from={Card}>
      <node name="Cost" active={false} />
    </node>
  </node>
)

const PetRow = ({ side }: { side: 1 | -1 }) => (
  <node name="Container" scaleX={0.5} anchorX={side < 0 ? 0 : 1}>
    <Layout type="row" gapX={8} resize="node" />
    <Layouter />
    <node from={PetIcon} />
  </node>
)

/** Battle pets beside the field. The rows slide out twice as far as they are told: all three have to leave. */
export const PlayerPets = ({ up = 226 }: { up?: number }) => (
  <Bottom name="PlayerPets" x={-359} up={up} scaleX={2}>
    <PetRow side={-1} />
  </Bottom>
)
export const EnemyPets = () => (
  <Top name="EnemyPets" x={359} down={168} scaleX={2}>
    <PetRow side={1} />
  </Top>
)

/** Faster, and back: one of the two shows. */
export const Speed = (place: NodeAttrs) => (
  <node name="Buttons" {...place}>
    <IconButton name="SpeedUp" meaning="gold" w={70} icon="Textures/UI/icon/fast" />
    <IconButton name="SpeedUped" active={false} w={70} icon="Textures/UI/icon/fast" />
  </node>
)
