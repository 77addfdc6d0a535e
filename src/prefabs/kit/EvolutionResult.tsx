import { Block, Layout, Widget } from '#engine'
import type { NodeAttrs } from '#engine/jsx-runtime'
import { Layouter } from '#framework/lists/Layouter'
import { Backdrop } from './Backdrop'
import { Button } from './Button'
import { TitlePlate } from './Panel'
import { PetCard } from './PetCard'
import { Heading } from './Text'

const Fill = () => <Widget left={0} right={0} top={0} bottom={0} />

interface Look {
  view: NodeAttrs['children'] // the class that fills it, an `EvolutionResult`
  floor: number // height of the altar's middle
}

/** An altar in the night, and the flash over all that stands on it. */
export const EvolutionResult = ({ name, view, floor, children }: NodeAttrs & Look) => (
  <node name={name} w={750} h={1334}>
    <Fill />
    {view}
    <Block />
    <sprite w={750} h={1700} frame="Textures/UI/panel/white" color="#3B2F86">
      <Widget left={0} right={0} />
    </sprite>
    <Backdrop y={floor + 520} anchorY={1} h={1500} strip={200} frame="Textures/Home/Bg/pages/evolution" />
    {children}
    <sprite name="Mask" w={750} h={1334} frame="Textures/UI/panel/white">
      <Fill />
    </sprite>
  </node>
)

/** Cards melt into the light that rises from the altar. `middle`: where they meet. */
export const Melting = ({ floor, middle, children, ...row }: NodeAttrs & { floor: number; middle: number }) => (
  <node name="Progress">
    <sprite name="BottomLight" y={floor + 290} w={530} h={610} frame="Textures/Home/Box/beam" />
    {children}
    <node name="Materials" {...row}>
      <Layout type="row" gapX={12} resize="node" />
      <Layouter />
      <PetCard />
    </node>
    <sprite name="TopLight" y={middle} w={420} h={420} frame="Textures/UI/shine/halo" color="#FFF6D8" />
  </node>
)

/** What has become of them, below a title. `skips`: a button ends it at once. */
export const Evolved = ({ y = 0, skips, children }: NodeAttrs & { skips?: boolean }) => (
  <node name="Result" w={750} h={1334}>
    <Fill />
    {children}
    <TitlePlate y={y} w={440} h={104} size={60} id="pet_evo_done" />
    {[-234, 234].map(x => (
      <sprite x={x} y={Number(y) - 2} w={110} h={110} frame="Textures/UI/icon/cloud" />
    ))}
    <Heading name="CloseTips" y={-590} size={34} id="common_click_continue" />
    <node name="Close" w={750} h={1334}>
      <Fill />
    </node>
    {skips && (
      <Button name="Skip" meaning="paper" x={281} y={Number(y) - 100} w={140} h={64} size={30} id="open_egg_skip" />
    )}
  </node>
)
