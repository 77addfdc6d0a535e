// What every fight's screen is built on.
import { at, Layout, Widget } from '#engine'
import type { NodeAttrs } from '#engine/jsx-runtime'
import { KvWidget, SafeType } from '#framework/layout/KvWidget'
import Card from '#prefabs/Fight/UI/Parts/Card'
import { IconButton } from './Button'

const WIDEST = 4000 // wider than any window

/** Bars keep to the edges, however high the screen is, and clear of what the phone covers there. */
export const Top = ({ down = 0, children, ...place }: NodeAttrs & { down?: number }) => (
  <node w={750} h={0} {...place}>
    <KvWidget top={0} topFixed={down} safeTop={SafeType.ADD} />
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

/** Places on the field, and what lies over the fighters but below the bars. */
export const FightFrame = () => [
  <Bottom name="Anchor" up={228} />,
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

interface Fighter {
  hero: string
  grade: 'blue' | 'purple' | 'orange' | 'red'
  stars: number
  life: number // 0 to 1
  energy: number
}

/** The row of those who fight from the start: nobody is deployed, so nobody has a price. */
export const Fighters = ({ all }: { all: Fighter[] }) => (
  <node name="Container" y={87}>
    <Layout type="row" gapX={12} resize="node" />
    {all.map(({ hero, grade, stars, life, energy }) => (
      <node from={Card}>
        <node name="SkillOn" active={energy === 1} />
        <node name="Hero">
          <sprite name="Bg" frame={`Textures/Fight/UI/Grid/${grade}`} />
          <node name="Head">
            <sprite name="Avatar" frame={`Textures/Home/Hero/${hero}`} />
          </node>
          <sprite name="Shadow" frame={`Textures/Fight/UI/Grid/shadow_${grade}`} />
          <node name="Stars">
            <node name="Star">
              <node name="Icon">
                <node name="Lit" active={false} />
              </node>
            </node>
            {Array.from({ length: stars - 1 }, () => (
              <sprite w={22} h={22} frame="Textures/UI/icon/star" />
            ))}
          </node>
          <node name="Bar">
            <node name="Hp">
              <node name="Reduce" active={false} />
              <sprite name="Bar" fill={life} />
            </node>
            <node name="Energy">
              <node name="Reduce" active={false} />
              <sprite name="Bar" fill={energy} />
            </node>
          </node>
        </node>
        <node name="Cost" active={false} />
      </node>
    ))}
  </node>
)

/** Battle pets beside the field; the row slides out at that side. */
export const Pets = ({ side, all }: { side: 1 | -1; all: number[] }) => (
  <node name="Container" anchorX={side < 0 ? 0 : 1}>
    <Layout type="row" gapX={8} resize="node" />
    {all.map(pet => (
      <sprite name="Pet" w={70} h={70} frame={`Textures/Fight/UI/PetIconBg/pet_icon_bg_${(pet % 4) + 2}`}>
        <sprite name="Head" y={2} w={54} h={44} frame={`Textures/Home/Pet/Head/${pet}`} />
      </sprite>
    ))}
  </node>
)

/** Faster, and back: one of the two shows. */
export const Speed = (place: NodeAttrs) => (
  <node name="Buttons" {...place}>
    <IconButton name="SpeedUp" meaning="gold" w={70} icon="Textures/UI/icon/fast" />
    <IconButton name="SpeedUped" active={false} w={70} icon="Textures/UI/icon/fast" />
  </node>
)
